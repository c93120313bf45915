import { app } from '@/corekit'
import { workOrderService, type WorkOrder } from '@/services/workOrder'
import { validCertifies } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { storeCompany } from '@/session/storedCompany'

/** What the server notes with a request that comes from a plain form. */
const ONLINE_REQUEST = {
  ServiceMode: '线上服务',
  ServiceModeValue: 1,
  IsCharge: 0,
  Status: 0,
  Sources: '网上接入',
  SourcesValue: '2',
}

/** The signed-in person and the company of the current park, as forms show them at first. */
export interface ContactMsg {
  contactMobile: string
  contactName: string
  contactEmail: string
  companyName: string
  companyID: number | ''
}

interface Submission {
  data: Partial<WorkOrder>
  /** True: the order goes out as it is. */
  addData?: boolean
  /** The list in which people find it, where that isn't "我的申请". */
  place?: string
  /** Gets the id of the new order. */
  callback: (id: number) => unknown
}

/** What the forms of all requests to the park share. */
const model = app.model({
  namespace: 'common',
  shared: true,
  state: {},
  effects: {
    async submitWorkOrder({ data, addData, place, callback }: Submission) {
      const { ParkID } = currentPark()
      const Order = addData ? data : { ...ONLINE_REQUEST, ParkID, ...data }
      await callback(await workOrderService.post({ Order }, place))
    },

    /** Says nothing when nobody is signed in. */
    async getContactMsg({ callback }: { callback?: (contact: ContactMsg) => unknown }, fx) {
      const member = await ownMember(fx)
      if (!fx.select('user')?.ID) return
      const { Account } = member ?? {}
      const { CompanyName = '', CompanyID = '' } = validCertifies(member)[0] ?? {}
      storeCompany(CompanyID, CompanyName)
      await callback?.({
        contactMobile: Account?.Mobile ?? '',
        contactName: Account?.RealName ?? '',
        contactEmail: Account?.Email ?? '',
        companyName: CompanyName,
        companyID: CompanyID,
      })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    common: typeof model
  }
}
