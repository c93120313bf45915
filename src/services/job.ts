import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'

/** A vacancy at one of the park's companies. */
export interface Job {
  ID: number
  JobName: string
  ExperienceName?: string
  EducationName?: string
  NatureName?: string
  JobLabelName?: string
  /** Yuan a month; 0 and absent both mean none. */
  MinSalary?: number
  MaxSalary?: number
  InputTime?: string
  CompanyID: number
  CompanyName?: string
  RecruitNumber?: number
  ContactName?: string
  ContactNumber?: string
  Address?: string
  /** What is asked of applicants. */
  Position?: string
}

/** Full time, part time or for a while, as lists are narrowed by it. */
export enum JobNature {
  实习 = 0,
  全职 = 1,
  兼职 = 2,
}

export enum JobApplyStatus {
  Wating = 0,
  Hadling = 1,
  Finish = 2,
  Back = -1,
}

/** An application of the signed-in person. */
export interface JobApply {
  ID: number
  /** Absent once the company has taken it back. */
  Job?: Job
  Status: JobApplyStatus
  InputTime?: string
}

export class JobService extends HttpService<Job> {
  constructor() {
    super('Job/Index')
  }
}

export class JobApplyService extends HttpService {
  constructor() {
    super('JobApply/Index')
  }

  /** The person's own applications; an empty status means all. */
  myRecord(query: PageRequest & { status: JobApplyStatus | '' }): Promise<PagedResult<JobApply>> {
    return this.httpPost(`MyRecord?status=${query.status}`, resolveRequestParams(query), { write: false })
  }

  apply(body: { ResumeID: Id; JobID: Id; CompanyID: Id }): Promise<unknown> {
    const find = async () => {
      const own = (await this.myRecord({ status: '', pageIndex: 1, PageSize: 100 })).Items || []
      return own.filter(({ Job }) => Job?.ID === Number(body.JobID)).map(({ ID }) => ID)
    }
    return this.httpPost('Post', body, { lookUp: { find, place: '我的招聘' } })
  }
}

export const jobService = resolveService(JobService)
export const jobApplyService = resolveService(JobApplyService)
