import { formatDate, getToken, Refusal, signInEnded, type ServiceError } from '@/corekit'
import { authorizationService, authorizationUserProfileService } from '@/services/authorization'
import { personalService } from '@/services/personal'
import { policyService } from '@/services/policy'
import { applyTags, knownGender, type Profile } from './fields'

/** The personal record is bound to its account by this. */
export const recordOf = (accountID: number) => ({ BindTableName: 'SYSAccount', BindTableID: accountID })

let last: Promise<unknown> = Promise.resolve()

/** Reads after the saves under way, and again if one has begun meanwhile: else the old profile would be saved once more. */
export async function readSaved<T>(read: () => Promise<T>): Promise<T> {
  const saves = last
  await saves
  const answer = await read()
  return saves === last ? answer : readSaved(read)
}

/** A save of the account carries all of it. So it begins when those before it have ended, and takes back none of them. */
export function saveInTurn<T>(write: () => Promise<T>): Promise<T> {
  const person = getToken()?.uid
  const save = last.then(() => {
    // The server takes a picture for whoever is signed in, and that may be somebody else by now.
    if (getToken()?.uid !== person) throw signInEnded(true)
    return write()
  })
  last = save.catch(() => undefined)
  return save
}

/**
 * Saves all that has been read, one save after the other, so that the personal record is created only once. The profile
 * is taken when its turn comes. Fails if a part of it fails; the others are saved all the same.
 */
export const saveProfile = (read: () => Profile, avatar?: FormData): Promise<Profile> =>
  saveInTurn(async () => {
    const profile = read()
    const parts = await Promise.allSettled([
      saveAccount(profile),
      savePersonal(profile),
      saveTags(profile),
      avatar && authorizationUserProfileService.uploadAvatar(avatar),
    ])
    const failed = parts.find(part => part.status === 'rejected')
    // Also where only a look-up for the save has failed: the person must hear that not all was saved.
    if (failed) throw new Refusal((failed.reason as ServiceError).errmsg)
    return profile
  })

async function saveAccount({ account, RealNameedit }: Profile) {
  if (!account) return
  const Account = {
    ...account,
    RealName: account.RealName || RealNameedit,
    Gender: knownGender(account),
    Birthday: formatDate(account.Birthday) || null,
  }
  // The next save waits for the end of this one.
  await authorizationService.modifyPersonMessage({ Account }, account.ID, true)
}

async function savePersonal({ account, personInfo }: Profile) {
  if (!account || !personInfo) return
  const record = recordOf(account.ID)
  const { ID, ...fields } = personInfo
  const body = { ...fields, ...record }
  // An earlier save may have created it since we last read it.
  const id = ID ?? (await personalService.getByQuery(record))?.ID
  await (id === undefined ? personalService.post(body) : personalService.put(id, body))
}

async function saveTags(profile: Profile) {
  const ApplyTags = applyTags(profile)
  if (profile.account && ApplyTags) await policyService.SetUserPolicyTag(profile.account.ID, { ApplyTags })
}
