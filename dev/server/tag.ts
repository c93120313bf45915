/*
 * Finds tags by class: a list for one class, and for several, parted by commas, an object with a
 * list under each name.
 */
import { get } from './core/route'

export const tagRoutes = [
  get('Tag/Index/GetTagByTagClass', ({ store, query }) =>
    store.tags.filter(({ TagClass }) => TagClass === query.text('tagClass')),
  ),
  get('Tag/Index/GetTagByTagClasses', ({ store, query }) => {
    const classes = query.text('tagClass').split(',')
    return Object.fromEntries(classes.map(name => [name, store.tags.filter(({ TagClass }) => TagClass === name)]))
  }),
]
