import { useSyncExternalStore } from 'react'
import { pageStack } from '../router/stack'
import { usePageContext } from './context'

/** Whether no other page covers the one that the component belongs to. */
export function useIsInFront(): boolean {
  const { layer } = usePageContext()
  return useSyncExternalStore(pageStack.subscribe, () => layer.isFront)
}
