import { jpushRegisterTag, remember } from '@/corekit'
import { authorizationUserProfileService } from '@/services/authorization'
import { notificationSceneService, pushSceneCodes } from '@/services/notification'
import { askAsPerson } from './stillWanted'

/** Whether the phone is set up for the signed-in person's messages. A sign-out takes that back. */
export const hasScenes = (): boolean => localStorage.getItem('allscenes') !== null

let settingUp: Promise<void> | undefined

/** Sets the phone up, unless it is. Without the messages the person is signed in all the same; the home screen tries again. */
export async function prepareScenes(): Promise<void> {
  if (hasScenes()) return
  settingUp ??= setUpScenes()
    .catch(() => undefined)
    .finally(() => (settingUp = undefined))
  await settingUp
}

/** Registers the phone for the scenes that the person takes: all of them for somebody who has never chosen. */
export async function setUpScenes(): Promise<void> {
  const [scenes, profile] = await askAsPerson(() =>
    Promise.all([notificationSceneService.getAllScene(), authorizationUserProfileService.getHeadImage()]),
  )
  const pushed = (scenes ?? []).filter(({ SceneCode }) => pushSceneCodes.includes(SceneCode))
  const ids = pushed.map(({ ID }) => ID)
  const chosen = profile?.NotificationScene?.split(',').map(Number)
  const taken = chosen ? ids.filter(id => chosen.includes(id)) : ids
  jpushRegisterTag(taken.map(id => `Scene_${id}`).join())
  remember('allscenes', JSON.stringify(pushed))
  remember('allscenesIDS', JSON.stringify(ids))
  remember('allTakeScenesID', JSON.stringify(taken))
}
