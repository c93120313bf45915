import { HttpService, resolveRequestParams, resolveService, type Id, type PageRequest } from '@/corekit'

/** An entry of the home grid or the service hall, or a section of such entries. */
export interface AppModule {
  ID: number
  ModuleName: string
  /** Class names of the icon. */
  IconUrl?: string
  RouteKey?: string
  /** 0 in the app, 1 in the browser, 2 in another app. */
  OpenType?: number
  /** False hides it in the service hall. */
  IsValid?: boolean
  Children?: AppModule[]
}

export class MobileAppAppModuleService extends HttpService<AppModule> {
  constructor() {
    super('MobileApp/AppModule')
  }

  /** The menus that the person has pinned in a park, in their order. `id` is the root of the module tree. */
  getHomeModules(query: { ParkID: Id | null; HomeMenusCode: string }, id: string): Promise<AppModule[] | undefined> {
    return this.httpGet(this.resolveUrl('GetHomeModules', id), resolveRequestParams(query))
  }

  /** The module tree of the service hall. */
  getModules(query: PageRequest): Promise<AppModule[] | undefined> {
    return this.getChildren('OrvanePlus_Service', query)
  }

  getCompanyEarnModules(query: PageRequest): Promise<AppModule[] | undefined> {
    return this.getChildren('EarnPoints', query)
  }

  getCompanySpendModules(query: PageRequest): Promise<AppModule[] | undefined> {
    return this.getChildren('SpendPoints', query)
  }

  getPersonEarnModules(query: PageRequest): Promise<AppModule[] | undefined> {
    return this.getChildren('EarnPointsPersonal', query)
  }

  getPersonSpendModules(query: PageRequest): Promise<AppModule[] | undefined> {
    return this.getChildren('SpendPointsPersonal', query)
  }

  private getChildren(root: string, query: PageRequest): Promise<AppModule[] | undefined> {
    return this.httpGet(this.resolveUrl('GetChildModules', root), resolveRequestParams(query))
  }
}

export const mobileAppAppModuleService = resolveService(MobileAppAppModuleService)
