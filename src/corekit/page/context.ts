import { createContext, useContext } from 'react'
import type { Scope } from '../model/instance'
import { history, type BackKeyAnswer, type Location } from '../router/history'
import type { AttachGroups } from './attachGroups'
import type { Failure } from './failures'

/** One opened page of the stack, as the components within it see it. */
export interface Layer {
  readonly id: number
  /** The query of its address; unknown until the page has been in front, since one above has a query of its own. */
  search?: string
  /** Whom it has been opened for, or who has signed in since. */
  person?: string | number
  /** Whether its person is gone, maybe replaced by another one. */
  readonly isLeft: boolean
  readonly scope: Scope
  /** What its files belong to, once that is known. */
  record?: { id?: number | string }
  /** Its groups of files, once there has been one. */
  attachments?: AttachGroups
  /** What its page and those embedded there do to show what holds now. */
  readonly refreshers: Set<() => void>
  /** The writes that were begun there and whose answers are still to come. */
  readonly pendingWrites: Set<object>
  /** Where the page's own overlays are drawn, so that a page above covers them too. */
  readonly element: { current: HTMLElement | null }
  /** Whether no other page covers it. */
  readonly isFront: boolean
  /** False once the page has closed. */
  readonly isOpen: boolean
  /** What its page does in place of leaving. */
  onBackKey?: () => BackKeyAnswer
}

interface PageContextValue {
  layer: Layer
  /** That of the layer, or of an embedded page with a state of its own. */
  scope: Scope
  isEmbedded: boolean
}

export const PageContext = createContext<PageContextValue | null>(null)

/** What the page around couldn't read, if anything, for the parts that still wait for it, and the button that helps. */
export const FailureContext = createContext<Failure | undefined>(undefined)

/** False in a bar whose title the phone draws. */
export const TitleContext = createContext(true)

/** Reaches embedded pages also where what lies around them isn't drawn anew. */
export const LocationContext = createContext<Location>(history.location)

export function usePageContext(): PageContextValue {
  const context = useContext(PageContext)
  if (!context) throw new Error('A page stands only within the router')
  return context
}
