import { askHost, tellHost } from './bridge'

/** A value that the host is asked for ahead of time, because pages read it while they draw. */
function askedBefore(name: string) {
  let value: string | undefined
  return {
    ask: () => {
      askHost<string>(name).then(
        answer => {
          value = answer ?? value
        },
        () => undefined,
      )
    },
    get: () => value,
  }
}

const app = askedBefore('getVersion')
const hotUpdate = askedBefore('getHotUpdateVersion')

export const getVersionBefore: () => void = app.ask
export const getVersion: () => string | undefined = app.get
export const getHotUpdateVersionBefore: () => void = hotUpdate.ask
export const getHotUpdateVersion: () => string | undefined = hotUpdate.get

/** Starts the host's own update check. */
export const checkNewVersion = (): void => tellHost('checkNewVersion')

/** Clears the host's caches. Login and current park stay. */
export async function clearCache(): Promise<void> {
  await askHost('clearCache')
}
