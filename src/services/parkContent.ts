import { HttpService, resolveService, type Id } from '@/corekit'
import type { ParkDetail } from './parkBase'

export class ParkContentParkContentService extends HttpService {
  constructor() {
    super('ParkContent/ParkContent')
  }

  /** What the group that runs a park tells about itself. Its pictures are bound to "KXParkContent". */
  getParkBrief(parkID: Id): Promise<ParkDetail | undefined> {
    return this.httpGet(this.resolveUrl('GetParkBrief', parkID))
  }
}

export const parkContentParkContentService = resolveService(ParkContentParkContentService)
