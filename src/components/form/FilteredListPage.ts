import { ListComponent, type Namespace, type StateOf } from '@/corekit'

/** Base of the lists that a drawer narrows: what stands in the drawer counts once it is confirmed. */
export abstract class FilteredListPage<
  N extends Namespace,
  Filter extends object,
  Own = object,
> extends ListComponent.Base<N, never, Own> {
  /** What was confirmed last. */
  protected filter: Partial<Filter> = {}

  /** What fitted other wishes must not stand under these. */
  protected narrow(filter: Partial<Filter>) {
    this.filter = filter
    this.input({ Items: undefined, CurrentPage: undefined, hasMore: false } as unknown as Partial<StateOf<N>>)
    this.load(1)
  }
}
