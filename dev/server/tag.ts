import { get } from './core/route'

export const tagRoutes = [
  get('Tag/Index/GetTagByTagClass', ({ store, query }) =>
    store.tags.filter(({ TagClass }) => TagClass === query.text('tagClass')),
  ),
  get('Tag/Index/GetTagByTagClasses', ({ store, query }) => {
    const classes = query.text('tagClass').split(',')
    return Object.fromEntries(classes.map(name => [name, store.tags.filter(({ TagClass }) => TagClass === name)]))
  }),
  /** Flag 2 asks for what describes persons. */
  get('Policy/Index/GetApplyTags', ({ store, query }) => ({
    Policy: query.list('ApplyTagFlags').includes('2')
      ? store.personClasses.map(group => ({
          ...group,
          FitTags: store.tags.filter(({ TagClass }) => TagClass === group.ClassCode),
        }))
      : [],
  })),
]
