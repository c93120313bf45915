/*
 * Reads members with their account and certifications, and lets a person change their own role and
 * current park. Both reading routes build on memberOf, which joins three lists of the store:
 * account to member by AccountID, member to certifications by MemberID.
 */
import { type Context, fail, get, put, requireUser } from './core/route'
import type { MemberCertify } from './seed/people'

interface MemberConfig {
  AccountID?: number | string
  MemberRoleID?: number
  MemberRole?: string
  CurrentParkID?: number | string
  CurrentParkName?: string
}

/**
 * Gives 1 for passed and 0 for everything else, including undefined.
 */
const rank = ({ IsValid }: MemberCertify) => Number(IsValid === true)

/**
 * The member of an account. The first certification for a park counts: one that was passed, also while a newer application
 * waits; of several the newest.
 */
function memberOf({ store }: Context<unknown>, accountID: string) {
  const account = store.accounts.find(({ ID }) => String(ID) === accountID)
  const member = store.members.find(({ AccountID }) => AccountID === account?.ID)
  if (!account || !member) return fail(404, '会员不存在')
  // A certification passed in January stands before one waiting since March, because rank is
  // compared first. ID settles equal times. The filter makes a new array, so sorting leaves the
  // store's order alone.
  const Certify = store.certifications
    .filter(({ MemberID }) => MemberID === member.ID)
    .sort((a, b) => rank(b) - rank(a) || b.InputTime.localeCompare(a.InputTime) || b.ID - a.ID)
  return { ...member, Account: account, Certify }
}

export const memberRoutes = [
  get('Member/Index/Get/:id', ctx => {
    requireUser(ctx)
    return memberOf(ctx, ctx.id)
  }),
  /** What everybody may see of a person. */
  get('Member/Index/GetUserInfo', ctx => {
    const id = ctx.query.text('UserID')
    const { Account, Certify } = memberOf(ctx, id)
    // Picks single fields, so that the mobile number and other parts of the account stay out of
    // the answer.
    return {
      ImgUrl: Account.Avatar,
      MemberInfo: {
        Account: { ID: Account.ID, NickName: Account.NickName, RealName: Account.RealName },
        Certify: Certify.map(({ ParkID, CompanyName, IsValid }) => ({ ParkID, CompanyName, IsValid })),
      },
      Personal: ctx.store.personals.find(({ BindTableID }) => BindTableID === id),
    }
  }),
  put<MemberConfig>('Member/Index/config', ctx => {
    const { ID } = requireUser(ctx)
    const { AccountID, MemberRoleID, MemberRole, CurrentParkID, CurrentParkName } = ctx.body
    const member = ctx.store.members.find(entry => entry.AccountID === ID)
    // The body must name the caller's own account; the IDs are compared as text since AccountID
    // may come as either type.
    if (!member || String(AccountID) !== String(ID)) return fail(403, '没有权限')
    // Role ID and name change only together, so they can't drift apart.
    if (MemberRoleID && MemberRole) Object.assign(member, { MemberRoleID, MemberRole })
    // The park name is written along with the ID even when undefined, so the former park's name
    // does not remain.
    if (CurrentParkID) Object.assign(member, { CurrentParkID: Number(CurrentParkID), CurrentParkName })
    return true
  }),
]
