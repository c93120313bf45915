import { HttpService, resolveService } from '@/corekit'

/** The one résumé of a person. All of it is text as its owner wrote it, also what ends in "Name". */
export interface Resume {
  ID: number
  Name?: string
  BirthDate?: string
  Native?: string
  Marriage?: string
  Domicile?: string
  PoliticsName?: string
  EducationName?: string
  City?: string
  ContactPhone?: string
  Email?: string
  Introduce?: string
  LanguagesName?: string
  HearName?: string
  ReadWriteName?: string
  School?: string
  MajorName?: string
  Graduation?: string
  DegreeName?: string
  JobStatusName?: string
  JobExpect?: string
  NatureName?: string
  ExpectSalary?: string
  Explain?: string
  CompanyName?: string
  Position?: string
  StartTime?: string
  EndTime?: string
  WorkContent?: string
  Describe?: string
}

export class ResumeService extends HttpService<Resume> {
  constructor() {
    super('Resume/Index')
  }

  /** Everybody has one. */
  override post(body: Partial<Resume>): Promise<unknown> {
    const find = async () => {
      const made = await this.MyResume()
      return made ? [made.ID] : []
    }
    return this.httpPost('Post', body, { lookUp: { find, place: '我的简历' } })
  }

  /** Empty while the person hasn't written one. */
  MyResume(): Promise<Resume | undefined> {
    return this.httpGet('MyResume')
  }
}

export const resumeService = resolveService(ResumeService)
