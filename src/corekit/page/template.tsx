import {
  useLayoutEffect,
  useReducer,
  useState,
  useSyncExternalStore,
  type ComponentType,
  type ContextType,
  type Ref,
} from 'react'
import { auth } from '../model/auth'
import type { Instance } from '../model/instance'
import { borrow, hold, isRegistered } from '../model/registry'
import type { Namespace } from '../model/types'
import { usePageContext, type PageContext } from './context'
import type { PublishedPage } from './embed'
import type { PageBase, PageProps } from './PageBase'

interface PageClass<N extends Namespace, Others extends Namespace, Own> {
  new (props: PageProps<N, Others, Own>, context: ContextType<typeof PageContext>): PageBase<N, Others, Own>
  readonly isFurtherStep: boolean
}

/** Publishes a page: the state of its model becomes `props.state`, that of each other model stands beside it by name. */
export function template<Own extends object, N extends Namespace = never, Others extends Namespace = never>(
  page: PageClass<N, Others, Own>,
  main?: N,
  ...others: Others[]
): PublishedPage<Own> {
  const names = main ? [main, ...others] : others
  const Page = page as unknown as ComponentType<Record<string, unknown> & { ref?: Ref<unknown> }>

  if (import.meta.env.DEV && main && !isRegistered(main)) {
    console.error(`${page.name} reads the model "${main}", which nobody has imported`)
  }

  function Published({ onRef, ...props }: Record<string, unknown>) {
    const { scope } = usePageContext()
    const [held] = useState(() =>
      combine([
        ...names.map(name => (name === main && !page.isFurtherStep ? hold : borrow)(name, scope)),
        borrow(auth.namespace, scope),
      ]),
    )
    const states = useSyncExternalStore(held.subscribe, held.get)
    // The page has asked for its data on mount, before the subscription has begun: without a look back, a page that is
    // loaded late would show its old state for one frame.
    const [, redraw] = useReducer((count: number) => count + 1, 0)
    useLayoutEffect(() => {
      if (held.get() !== states) redraw()
    })
    const byName = Object.fromEntries(names.map((name, i) => [name === main ? 'state' : name, states[i]]))
    return <Page {...props} {...byName} namespace={main} states={states} ref={onRef as Ref<unknown>} />
  }
  Published.displayName = page.name
  return Published as unknown as PublishedPage<Own>
}

/** The states of several models as one list, which stays the same as long as none of them changes. */
function combine(held: readonly Instance[]) {
  let states = held.map(({ state }) => state)
  return {
    get: () => {
      if (held.some(({ state }, i) => state !== states[i])) states = held.map(({ state }) => state)
      return states
    },
    subscribe: (listener: () => void) => {
      const ends = held.map(({ store }) => store.subscribe(listener))
      return () => ends.forEach(end => end())
    },
  }
}
