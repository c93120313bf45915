/*
 * Makes jobs from a table of offers grouped by nature and spreads them over the companies of park
 * 1. The running index across all groups decides ID, company, date, address and number of
 * recruits, so each call gives the same jobs, dated from the current day. EMPLOYER_PICTURES calls
 * seedOffers while the module loads, so seedParks must already work by then. Résumés and
 * applications start empty.
 */
import type { Job } from '../../../src/services/job'
import type { Resume } from '../../../src/services/resume'
import { moment } from './dates'
import { seedParks } from './parks'
import type { Picture } from './records'

interface StoredJob extends Job {
  /**
   * The place of NatureName in NATURES, counted from 0.
   */
  nature: number
}

interface StoredJobApply {
  ID: number
  JobID: number
  Status: number
  InputerID: number
  InputTime: string
}

type Offer = [
  name: string,
  min: number | undefined,
  max: number | undefined,
  experience: string,
  education: string,
  label: string,
]

/** In the order of their codes. */
const NATURES = ['实习', '全职', '兼职']

/**
 * The keys must be spelt as in NATURES, or indexOf gives -1. Their order sets the IDs: full-time
 * jobs take 6201 to 6218, part-time ones 6219 and 6220, internships 6221 and 6222. An undefined
 * salary leaves that bound open.
 */
const OFFERS: Record<string, Offer[]> = {
  全职: [
    ['前端开发工程师', 15_000, 25_000, '3-5年', '本科', '弹性工作'],
    ['嵌入式软件工程师', 18_000, 30_000, '3-5年', '本科', '项目奖金'],
    ['工业视觉算法工程师', 28_000, 45_000, '5-10年', '硕士', '股票期权'],
    ['机械结构工程师', 14_000, 22_000, '3-5年', '本科', '双休'],
    ['物流调度主管', 9_000, 13_000, '1-3年', '大专', '包午餐'],
    ['跨境电商运营', 8_000, 15_000, '1-3年', '大专', '绩效奖金'],
    ['医疗器械注册专员', 12_000, 18_000, '3-5年', '本科', '带薪培训'],
    ['建筑设计师', 13_000, 20_000, '3-5年', '本科', '项目奖金'],
    ['行政前台', 4_500, undefined, '不限', '大专', '双休'],
    ['财务主管', 11_000, 16_000, '5-10年', '本科', '双休'],
    ['品牌策划经理', undefined, 20_000, '5-10年', '本科', '弹性工作'],
    ['检测技术员', 6_000, 9_000, '1-3年', '大专', '包住宿'],
    ['新能源项目经理', 20_000, 32_000, '5-10年', '本科', '项目奖金'],
    ['人事专员', 7_000, 10_000, '1-3年', '本科', '双休'],
    ['照明产品经理', 16_000, 26_000, '3-5年', '本科', '股票期权'],
    ['健康管理师', 8_500, 12_000, '1-3年', '大专', '带薪培训'],
    ['法务顾问', undefined, undefined, '5-10年', '硕士', '薪资面议'],
    ['声学实验室主任', 30_000, 50_000, '10年以上', '博士', '安家补贴'],
  ],
  兼职: [
    ['展会翻译（英语、日语）', 3_000, 6_000, '不限', '本科', '日结'],
    ['周末活动摄影', 2_000, 4_000, '不限', '不限', '日结'],
  ],
  实习: [
    ['机器人测试实习生', 3_500, 4_500, '在校生', '本科', '可转正'],
    ['新媒体实习生', 3_000, 4_000, '在校生', '本科', '可转正'],
  ],
}

const DEMANDS = '1. 认真负责，乐于沟通；\n2. 有相关经验者优先；\n3. 能接受在园区现场办公。'

function seedOffers(): StoredJob[] {
  const companies = seedParks().companies.filter(({ ParkID }) => ParkID === 1)
  const offers = Object.entries(OFFERS).flatMap(([nature, list]) => list.map(offer => ({ nature, offer })))
  return offers.map(({ nature, offer }, i) => {
    const [JobName, MinSalary, MaxSalary, ExperienceName, EducationName, JobLabelName] = offer
    // Goes through the companies in steps of five and wraps at the end of the list. At least one
    // company must lie in park 1; otherwise the index is NaN and reading company.ID throws.
    const company = companies[(i * 5) % companies.length]!
    // The offer at index 6 becomes job 6207, posted two days ago because 42 % 40 is 2, in block C
    // on floor 8, with 3 people to recruit.
    return {
      ID: 6201 + i,
      nature: NATURES.indexOf(nature),
      ...{ JobName, MinSalary, MaxSalary, ExperienceName, EducationName, JobLabelName },
      NatureName: nature,
      InputTime: moment(-((i * 7) % 40), '09:20'),
      CompanyID: company.ID,
      CompanyName: company.CustomerName,
      RecruitNumber: (i % 4) + 1,
      ContactName: '人事部 唐女士',
      ContactNumber: `0755-0000${1200 + i}`,
      Address: `滨湖路88号${'ABCD'.charAt(i % 4)}座${(i % 9) + 2}层`,
      Position: DEMANDS,
    }
  })
}

const DRAWINGS = ['park', 'room-lounge', 'valley', 'room-talk', 'room-meeting']

/** What the companies show of themselves beside their jobs. */
export const EMPLOYER_PICTURES = Array.from(
  new Set(seedOffers().map(({ CompanyID }) => CompanyID)),
  (id, i): Picture => [`${DRAWINGS[i % DRAWINGS.length]}.svg`, 'R1832CompanyInfo', id, '1'],
)

export const seedJobs = () => ({
  jobs: seedOffers(),
  resumes: [] as (Resume & { InputerID: number })[],
  jobApplies: [] as StoredJobApply[],
})
