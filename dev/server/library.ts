/*
 * Answers a query for the library entries of one unit, narrowed by folder, flag and name and then
 * paged.
 */
import { paged } from './core/paged'
import { get, requireUser } from './core/route'

/** Only the units for which the person works are open. */
export const libraryRoutes = [
  get('FileManage/Index/Get', ctx => {
    const { store, query } = ctx
    const { MemberID } = requireUser(ctx)
    const unit = query.number('UnitID')
    // Without a valid certification for exactly this unit the filter below keeps nothing, so the
    // answer is an empty page, not an error.
    const isOwn = store.certifications.some(own => own.MemberID === MemberID && own.IsValid && own.CompanyID === unit)
    const [folder, flag] = [query.number('ParentID'), query.number('FileFlag')]
    const isEverywhere = query.text('IsIgnoreParentID') === 'true'
    // With no flag given, entries of any flag stay, and an empty Key fits every name.
    const entries = store.libraryEntries
      .filter(({ UnitID, ParentID }) => isOwn && UnitID === unit && (isEverywhere || ParentID === folder))
      .filter(({ Name, FileFlag }) => Name.includes(query.text('Key')) && (flag === undefined || FileFlag === flag))
    return paged(query, entries)
  }),
]
