/*
 * Builds the institutions of park 1, the services they offer and the pictures of both.
 * Institutions are made first, because each product looks up its institution by ID and copies its
 * name, contact and inputer from the finished record. IDs come from the place in each table, from
 * 701 and 801 onwards; products, pictures and the records of seedFavorites refer to these numbers,
 * so new rows belong at the end.
 */
import type { Institution, Organization } from '../../../src/services/institution'
import type { ServiceProduct } from '../../../src/services/serviceProduct'
import { moment } from './dates'
import { serviceTypes, type ServiceType } from './marketTags'
import type { Picture } from './records'

export interface StoredInstitution extends Organization {
  ParkID: number
  /** Newer names, which wait for their entry in the row. */
  names?: Pick<Institution, 'OrganizationNameNew' | 'OrganizationAbbrNew'>
}

export interface StoredProduct extends ServiceProduct {
  ParkID: number
  InstitutionID: number
  Popularity: number
  Status: number
}

/** Who has entered what is offered: the park's staff, or somebody with an account. */
const STAFF = { Inputer: '周远山', InputerID: 900 }
const LIN = { Inputer: '林知夏', InputerID: 1001 }
const ZHOU = { Inputer: '周屿安', InputerID: 1002 }

/**
 * The types are names parted by single spaces. The last part replaces fields of the finished
 * record, such as contact data or who has entered it.
 */
type Entry = [
  name: string,
  types: string,
  person: string,
  applications: number,
  consultations: number,
  summary: string,
  more?: Partial<StoredInstitution>,
]

const BRIEF = '<p>为园区企业提供一站式服务，首次咨询&nbsp;免费。</p>'

/** The first two fill the pages in every corner; the others make a second page of the list. */
const INSTITUTIONS: Entry[] = [
  [
    '青屿澄衡数字科技（集团）股份有限公司',
    'IT服务 知识产权',
    '林知夏',
    42,
    96,
    '<p>面向园区企业的<b>云桌面</b>、数据中台与知识产权托管服务。</p>',
    { CustomerID: 301, Mobile: '13800138000', ...LIN },
  ],
  [
    '屿间知识产权服务中心',
    '知识产权 法律服务 品牌创意 其他',
    '宋南枝',
    1386,
    412,
    '<p>扎根青屿湾十二年，为三百余家企业办理商标、专利与版权。<br>首次咨询&nbsp;免费，案件全程线上可查。</p>' +
      '<p>官网：<a href="//yujian.example.com">yujian.example.com</a></p>',
    { Mobile: '0755-00002318', Address: '滨湖路88号B座602室', Website: 'https://yujian.example.com', ...ZHOU },
  ],
  ['远山&澄川=合伙', '法律服务', '陆远山', 12, 30, '<p>专注股权设计与合伙协议。</p>', ZHOU],
  ['云麓律师事务所', '法律服务 知识产权', '沈云麓', 64, 58, '<p>合同审查、劳动用工与常年法律顾问。</p>'],
  ['青禾财税', '财税服务 公司注册', '许青禾', 208, 131, '<p>代理记账、汇算清缴与高新认定辅导。</p>'],
  ['澜图企业登记代理', '公司注册 财税服务 法律服务', '周澜', 97, 77, '<p>地址托管、工商变更，最快一个工作日。</p>'],
  ['知行人力', '人力培训', '韩知行', 55, 41, '<p>新任管理者训练营与岗前培训。</p>'],
  ['木棉品牌设计', '品牌创意', '林木棉', 31, 25, '<p>品牌手册、包装与新品发布。</p>'],
  ...'云帆软件 极目视觉 橙果广告 汇川检测 听涛声学 和光会展 松间礼品 一苇货代 半夏体检 白鹭环保'
    .split(' ')
    .map((name, i): Entry => {
      // The first two are IT firms and the third is a brand agency; beyond them the index gives
      // undefined, so the other seven fall under 其他.
      const type = ['IT服务', 'IT服务', '品牌创意'][i] ?? '其他'
      return [name, type, `${name[0]}经理`, 9 - i, 10 - i, BRIEF]
    }),
]

const LISTED = 2

/**
 * Derives from the index what the table leaves out. Later spreads win: more comes after STAFF, so
 * LIN or ZHOU replaces the staff as inputer, and a Mobile in more replaces the generated one.
 * Institution 701 is entered 400 days ago and settled two days later; each further row is a day
 * newer.
 */
function institution(entry: Entry, i: number): StoredInstitution {
  const [OrganizationName, types, ContactPerson, ApplyNumber, Popularity, Summary, more] = entry
  return {
    ID: 701 + i,
    ParkID: 1,
    OrganizationName,
    ...serviceTypes(types.split(' ') as ServiceType[]),
    ContactPerson,
    Mobile: `1390013${String(9100 + i)}`,
    Email: `service${i + 1}@example.com`,
    Address: `滨湖路88号A座${i + 3}01室`,
    Summary,
    ApplyNumber,
    Popularity,
    // 杭州市, 深圳市
    ...(i % 5 === 4
      ? { ServiceCityValues: '7511,7512', ServiceCitys: '浙江省-杭州市' }
      : { ServiceCityValues: '7501,7502', ServiceCitys: '广东省-深圳市' }),
    RegistDate: '2014-05-20',
    BusinessCode: `91440300MA5F${String(10_000 + i)}`,
    StateTaxCode: `4403001987${String(10_000 + i)}`,
    Status: LISTED,
    Source: 2,
    InputTime: moment(-400 + i, '10:00'),
    SettleDate: moment(-398 + i, '15:30'),
    ...STAFF,
    ...more,
  }
}

/**
 * The institution is given by its ID, not by its place in the table. A charge in three parts holds
 * its prices as text.
 */
type Offer = [
  name: string,
  types: string,
  institution: number,
  charge: '免费' | '面议' | [min: string, max: string, unit: string],
  applications: number,
  consultations: number,
]

const PRODUCTS: Offer[] = [
  ['知识产权托管服务', '知识产权', 701, '面议', 18, 40],
  ['云桌面', 'IT服务', 701, ['60', '120', '元/月'], 24, 40],
  ['商标注册与续展全程代理', '知识产权 法律服务', 702, ['800', '2600', '元/件'], 1128, 220],
  ['新任管理者实战训练营（第十二期，含沙盘演练）', '人力培训', 707, ['1280', '1980', '元/人'], 88, 63],
  ['园区地址托管与工商变更', '公司注册 财税服务 法律服务 其他', 706, '免费', 76, 70],
  ['小微企业代理记账', '财税服务 公司注册', 705, ['200', '500', '元/月'], 68, 55],
  ['高新技术企业认定辅导', '财税服务', 705, ['8000', '20000', '元/次'], 41, 55],
  ['汇算清缴答疑', '财税服务', 705, '免费', 39, 21],
  ['新品发布会策划与执行', '品牌创意 其他', 708, '面议', 27, 20],
  ['企业常年法律顾问', '法律服务', 704, ['12000', '36000', '元/年'], 26, 32],
  ['专利布局与检索分析', '知识产权 法律服务', 702, '面议', 64, 33],
  ['商标异议答辩', '知识产权', 702, ['1500', '3000', '元/件'], 12, 9],
  ...'官网建设 网络巡检 展位搭建 环境检测 隔声测试 会务礼仪 员工体检 国际货代'
    .split(' ')
    .map((name, i): Offer => [name, i < 2 ? 'IT服务' : '其他', 709 + i, '面议', 8 - i, 8 - i]),
]

/**
 * A charge given as a price range has no entry here; product gives it mode 3.
 */
const CHARGE_MODES = { 免费: 1, 面议: 2 } as const

function product(offer: Offer, i: number, institutions: StoredInstitution[]): StoredProduct {
  const [ProductName, types, InstitutionID, charge, ApplyNumber, Popularity] = offer
  // Each offer must name an institution that exists, or the next line throws.
  const owner = institutions.find(({ ID }) => ID === InstitutionID)!
  const { OrganizationName, ContactPerson, Mobile, Email, InputerID } = owner
  // A charge in words gives an empty list, which leaves all three undefined. 云桌面 gives 60, 120 and
  // 元/月.
  const [MinPrice, MaxPrice, PriceUnit] = typeof charge === 'string' ? [] : charge
  // ValidTime lies 90 days back for product 801 and 71 days back for 820, so later rows are newer.
  return {
    ID: 801 + i,
    ParkID: 1,
    ProductName,
    ...serviceTypes(types.split(' ') as ServiceType[]),
    ServiceObjectNames: '初创企业,成长型企业',
    ChargeMode: typeof charge === 'string' ? CHARGE_MODES[charge] : 3,
    MinPrice,
    MaxPrice,
    PriceUnit,
    Source: 2,
    Status: LISTED,
    Summary: `<p>${ProductName}，由专人跟进，三个工作日内响应。</p>`,
    ContactPerson,
    Mobile,
    Email,
    InstitutionID,
    InstitutionName: OrganizationName,
    IsValid: true,
    ApplyNumber,
    Popularity,
    ValidTime: moment(-90 + i, '09:30'),
    InputerID,
  }
}

export function seedMarket() {
  const institutions = INSTITUTIONS.map(institution)
  return {
    institutions,
    products: PRODUCTS.map((offer, i) => product(offer, i, institutions)),
  }
}

const DRAWINGS = ['room-meeting', 'room-talk', 'room-lounge', 'room-classroom', 'park', 'room-meeting', 'valley']
/**
 * Wraps around after seven drawings: institution 708 asks for index 8 and gets room-talk.svg, the
 * same as 701.
 */
const drawingOf = (i: number) => `${DRAWINGS[i % DRAWINGS.length]}.svg`

/** The groups in which the pictures of an institution lie, beside its logo. */
const QUALIFICATION = 3
/**
 * Used for a picture of company 301 itself, under KXCustomer; institution 701 is tied to that
 * company by its CustomerID.
 */
const LICENCE = 2

/** Most products have a cover. The fifth has only another picture, and the last ones have none. */
export const MARKET_PICTURES: Picture[] = [
  ...INSTITUTIONS.slice(0, 8).map((_, i): Picture => [drawingOf(i + 1), 'KXInstitution', 701 + i, '1']),
  ...PRODUCTS.slice(0, 12).map((_, i): Picture => [drawingOf(i), 'KXServiceProduct', 801 + i, i === 4 ? '' : '1']),
  ['room-stage.svg', 'KXServiceProduct', 803, ''],
  ['certificate.svg', 'KXInstitution', 702, '', QUALIFICATION, '专利代理机构执业许可证.png'],
  ['certificate.svg', 'KXInstitution', 702, '', QUALIFICATION, '商标代理机构备案回执.jpg'],
  ['certificate.svg', 'KXInstitution', 701, '', QUALIFICATION, '高新技术企业证书.png'],
  ['certificate.svg', 'KXCustomer', 301, '', LICENCE, '营业执照.jpg'],
]
