import { storedList } from '@/corekit'
import { notificationSceneService, pushSceneCodes } from '@/services/notification'

/** The scenes whose messages people see. The sign-in stores them; until it has, or when it couldn't, the server is asked. */
export async function shownScenes(): Promise<number[]> {
  const stored = storedList<number>('allscenesIDS')
  if (stored) return stored
  const scenes = (await notificationSceneService.getAllScene()) ?? []
  return scenes.filter(({ SceneCode }) => pushSceneCodes.includes(SceneCode)).map(({ ID }) => ID)
}
