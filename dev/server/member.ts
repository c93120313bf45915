import { type Context, fail, get, put, requireUser } from './core/route'

interface MemberConfig {
  AccountID?: number | string
  MemberRoleID?: number
  MemberRole?: string
  CurrentParkID?: number | string
  CurrentParkName?: string
}

/** The member of an account, with the newest certification in front: the first one for a park counts. */
function memberOf({ store }: Context<unknown>, accountID: string) {
  const account = store.accounts.find(({ ID }) => String(ID) === accountID)
  const member = store.members.find(({ AccountID }) => AccountID === account?.ID)
  if (!account || !member) return fail(404, '会员不存在')
  const Certify = store.certifications
    .filter(({ MemberID }) => MemberID === member.ID)
    .sort((a, b) => b.InputTime.localeCompare(a.InputTime) || b.ID - a.ID)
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
    if (!member || String(AccountID) !== String(ID)) return fail(403, '没有权限')
    if (MemberRoleID && MemberRole) Object.assign(member, { MemberRoleID, MemberRole })
    if (CurrentParkID) Object.assign(member, { CurrentParkID: Number(CurrentParkID), CurrentParkName })
    return true
  }),
]
