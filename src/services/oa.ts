import { HttpService, resolveService } from '@/corekit'

/** An organisation unit of the signed-in person. */
export interface UserUnit {
  ID: number
  Name: string
}

export class OAUserAuthService extends HttpService {
  constructor() {
    super('OA/UserAuth')
  }

  getUserUnits(): Promise<UserUnit[] | undefined> {
    return this.httpGet('GetUserUnits')
  }
}

export const oaUserAuthService = resolveService(OAUserAuthService)
