import { HttpService, resolveRequestParams, resolveService } from '@/corekit'

export interface AppVersion {
  Version?: string | number
  /** Plain text with line breaks. */
  Remark?: string
}

class MobileAppAppVersionService extends HttpService<AppVersion> {
  constructor() {
    super('MobileApp/AppVersion')
  }

  getAppVersion(query: object): Promise<AppVersion | undefined> {
    return this.httpGet('GetNewVersion', resolveRequestParams(query))
  }
}

export const appVersionService = resolveService(MobileAppAppVersionService)

/** Asks for the latest update that comes without a new installation. */
export const HOT_UPDATE = { EditionTypeID: 1, UpdateTypeID: 5 }

/** Compares number by number: 1.10.0 is newer than 1.9.0. */
export function isNewer(version: string | number | undefined, than: string | number | undefined): boolean {
  if (version === undefined || than === undefined) return false
  const [a, b] = [version, than].map(text => String(text).split('.').map(Number))
  for (const [i, part] of (a ?? []).entries()) {
    const difference = part - (b?.[i] ?? 0)
    if (difference) return difference > 0
  }
  return false
}
