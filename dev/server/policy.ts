/*
 * Lists policies, ranks them for a person and keeps the tags that the ranking uses. The chosen
 * tags lie in personTags under the account's ID; UserSetTag writes them, and matchOf compares them
 * with the tags of a policy. Both lists start from inPark, which filters by park and title, and
 * are paged last, after sorting.
 */
import { paged } from './core/paged'
import { type Context, fail, get, put, requireUser } from './core/route'
import { checkOwner } from './personal'
import type { StoredPolicy } from './seed/policies'

const MOST = 99

/** In percent: of somebody who has chosen no tags the server knows only what fits most. */
function matchOf({ Match, ApplyTags }: StoredPolicy, chosen: readonly number[]): number {
  if (!chosen.length) return Match
  const hits = ApplyTags.filter(({ ID }) => chosen.includes(ID)).length
  // With Match 80, two hits give 45 + 36 + 4 = 85, three would give 103 and are cut to 99, and no
  // hit leaves a third, 27.
  return hits ? Math.min(45 + hits * 18 + Math.round(Match / 20), MOST) : Math.round(Match / 3)
}

/** The tags of a class, which carry its name and not its code here. */
const classesOf = ({ store }: Context<unknown>, classes: { ClassCode: string; ClassName: string }[]) =>
  classes.map(group => ({
    ...group,
    FitTags: store.tags
      .filter(({ TagClass }) => TagClass === group.ClassCode)
      .map(tag => ({ ...tag, TagClass: group.ClassName })),
  }))

const find = ({ store, id }: Context<unknown>) =>
  store.policies.find(({ ID }) => String(ID) === id) ?? fail(404, '政策不存在或已被删除')

const inPark = ({ store, query }: Context<unknown>) =>
  store.policies.filter(({ ParkID, Title }) => ParkID === query.number('parkID') && Title.includes(query.text('key')))

export const policyRoutes = [
  get('Policy/Index/GetPaged', ctx => {
    // Blank entries go first, because Number would turn them into 0, a filter that isn't meant.
    // Without tags, the filter below lets everything pass.
    const tags = ctx.query.list('ApplyTagIDs').filter(Boolean).map(Number)
    // Rows leave without the content and the match. The newest come first, and equal times are
    // ordered by ID.
    const rows = inPark(ctx)
      .filter(({ ApplyTags }) => !tags.length || ApplyTags.some(({ ID }) => tags.includes(ID)))
      .map(({ Content: _, Match: __, ...row }) => row)
      .sort((a, b) => b.PublishTime.localeCompare(a.PublishTime) || a.ID - b.ID)
    return paged(ctx.query, rows)
  }),
  /** The best matches first. A certified company brings a policy a little closer. */
  get('Policy/Index/GetRecommandPolicyPaged', ctx => {
    const chosen = ctx.store.personTags.get(requireUser(ctx).ID) ?? []
    const bonus = ctx.query.number('CustomerID') ? 2 : 0
    const rows = inPark(ctx)
      .map(policy => {
        const { Content: _, ...row } = policy
        // The bonus can lift 99 to 101, hence the second limit.
        return { ...row, Match: Math.min(matchOf(policy, chosen) + bonus, 100) }
      })
      .sort((a, b) => b.Match - a.Match)
    return paged(ctx.query, rows)
  }),
  get('Policy/Index/Get/:id', ctx => {
    const { Match: _, ...policy } = find(ctx)
    return policy
  }),
  put('Policy/Index/View/:id', ctx => {
    // find returns the stored policy itself, so the increment lasts; an unknown ID ends in 404.
    find(ctx).Views++
    return true
  }),

  // ---- Tags by which policies are matched with people

  /** Flag 2 asks for what describes persons. */
  get('Policy/Index/GetApplyTags', ctx => {
    const { personClasses, policyClasses } = ctx.store
    return { Policy: classesOf(ctx, ctx.query.list('ApplyTagFlags').includes('2') ? personClasses : policyClasses) }
  }),
  get('Policy/Index/GetTagApplyInfos', ctx => {
    const { store, query } = ctx
    const chosen = store.personTags.get(Number(checkOwner(ctx, query.text('name'), query.text('id')))) ?? []
    const tags = classesOf(ctx, [...store.personClasses, ...store.policyClasses]).flatMap(({ FitTags }) => FitTags)
    return tags.filter(({ ID }) => chosen.includes(ID))
  }),
  get('Policy/Index/IsHasFit', ctx => {
    const owner = checkOwner(ctx, ctx.query.text('name'), ctx.query.text('ID'))
    return Boolean(ctx.store.personTags.get(Number(owner))?.length)
  }),
  put<{ TableName?: string; ApplyTags?: { ID?: number }[] }>('Policy/Index/UserSetTag/:id', ctx => {
    const owner = checkOwner(ctx, ctx.body.TableName, ctx.id)
    // The IDs are checked before anything is stored, so a tag without one leaves the old choice
    // intact. Otherwise the whole list is replaced, personal tags included.
    const ids = (ctx.body.ApplyTags ?? []).map(({ ID }) => ID ?? fail(400, '标签不存在'))
    ctx.store.personTags.set(Number(owner), ids)
    return true
  }),
]
