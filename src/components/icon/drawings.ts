import { useSyncExternalStore } from 'react'
import first from 'virtual:icon-drawings/first'
import type { DrawingName, MarkName } from './names'

let drawings = first
let rest: Promise<void> | undefined
const listeners = new Set<() => void>()

/** All drawings beyond those of the first screen. */
function loadRest(): Promise<void> {
  return (rest ??= import('virtual:icon-drawings/rest').then(module => {
    drawings = { ...first, ...module.default }
    for (const listener of listeners) listener()
  }))
}

/** A loader of routes or pages that brings the icons along, so that none appears later than its label. */
export const withIcons =
  <Module>(load: () => Promise<Module>) =>
  async (): Promise<Module> =>
    (await Promise.all([load(), loadRest()]))[0]

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** The path data of an icon; nothing while it is still on its way, as an unusual one of the home screen may be. */
export function useDrawing(name: DrawingName | MarkName) {
  const drawing = useSyncExternalStore(subscribe, () => drawings[name])
  if (!drawing) loadRest().catch(() => undefined)
  return drawing
}
