import '@/session/user.model'
import { app, type Id } from '@/corekit'
import { checkinService, type CheckInRequest } from '@/services/checkin'
import { tagService, type Tag, type TagsByClass } from '@/services/tag'
import { currentPark } from '@/session/park'
import { toStored } from '../visit/visit'

export const DICTIONARIES = {
  industries: 'Project/IndustryCategory',
  states: 'Project/OperationState',
  areas: 'SYS/Area',
  positions: 'Contact/ContactType',
  investors: 'Project/touzzt',
} as const

export type Indicator = CheckInRequest['ProductIndex'][number]

export interface CheckInForm {
  isEdit: boolean
  tags?: TagsByClass
  projectName: string
  companyName: string
  /** In the order in which they were chosen. */
  industries: Tag[]
  yxztTag?: Tag
  /** The two values of the picker, each an id and a name. */
  area: string[]
  abstract: string
  zsfuzheren: string
  linkManName: string
  linkManPhone: string
  createManName: string
  positions: Tag[]
  createManSummary: string
  productFeature: string
  marketSize: string
  productIndex: Indicator[]
  isFinance: boolean
  financeNum: string
  /** "yyyy-MM-dd". */
  financeLastDate: string
  tzztTag?: Tag
  investMainName: string
}

/** The investor that has a name of its own. */
export const INSTITUTION = '机构'

const namesOf = (tags: readonly Tag[]) => tags.map(({ TagName }) => TagName).join(', ')
const areaName = (area: readonly string[]) => area.map(value => value.split(',')[1]).join('-')

function projectRequest(form: CheckInForm): CheckInRequest {
  const { tzztTag, isFinance } = form
  const financing = {
    Investor: tzztTag?.TagName === INSTITUTION ? toStored(form.investMainName) : '',
    FinancingTime: form.financeLastDate,
    FinancingAmount: form.financeNum,
    InvestorType: tzztTag?.TagName,
    InvestorTypeValue: tzztTag?.TagValue,
  }
  return {
    ProjectName: form.projectName,
    CustomerName: form.companyName,
    IndustryCategory: namesOf(form.industries),
    OperationState: form.yxztTag?.TagName,
    Area: areaName(form.area),
    Summary: form.abstract,
    PrincipalUser: form.zsfuzheren,
    Contacts: [{ ContactName: form.linkManName, Mobile: form.linkManPhone }],
    Members: [
      { ContactName: form.createManName, Position: namesOf(form.positions), Resume: toStored(form.createManSummary) },
    ],
    Products: [{ MarketSize: toStored(form.marketSize), ProductAdvantage: toStored(form.productFeature) }],
    FinancingRecords: isFinance ? [financing] : null,
    Sources: '网上接入',
    SourcesValue: '2',
    ProductIndex: form.productIndex,
    ParkID: currentPark().ParkID ?? null,
  }
}

const EMPTY: CheckInForm = {
  isEdit: false,
  projectName: '',
  companyName: '',
  industries: [],
  area: [],
  abstract: '',
  zsfuzheren: '',
  linkManName: '',
  linkManPhone: '',
  createManName: '',
  positions: [],
  createManSummary: '',
  productFeature: '',
  marketSize: '',
  productIndex: [],
  isFinance: false,
  financeNum: '',
  financeLastDate: '',
  investMainName: '',
}

/** A project that asks to move into the park. */
const checkIn = app.model({
  namespace: 'checkIn',
  state: { ...EMPTY },
  effects: {
    initPage(_, fx) {
      fx.put({ type: 'getCheckInTags' })
      fx.put({ type: 'getContact' })
    },
    async getCheckInTags(_, fx) {
      fx.input({ tags: await tagService.getTagMutiple({ tagClass: Object.values(DICTIONARIES).join() }) })
    },
    async getContact(_, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const { RealName = '', Mobile = '' } = fx.select('user') ?? {}
      fx.input({ linkManName: fx.state.linkManName || RealName, linkManPhone: fx.state.linkManPhone || Mobile })
    },
    removeProductIndex({ index }: { index: number }, fx) {
      fx.input({ productIndex: fx.state.productIndex.filter((_, i) => i !== index) })
    },
    async commitForm({ callback }: { callback: (id: Id) => void }, fx) {
      callback((await checkinService.postRequestProject(projectRequest(fx.state))).ID)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    checkIn: typeof checkIn
  }
}
