import type { ReactNode } from 'react'
import { formatDate, ImageAuto } from '@/corekit'
import { pictureHttpService } from '@/services/file'
import type { Job } from '@/services/job'
import './job.css'
import { salaryText } from './salary'

interface JobHeadProps {
  job: Job
  /** In place of the job's name as a heading. */
  name?: ReactNode
  /** What is said of the company below its name. */
  company: readonly (string | number | undefined)[]
}

const line = (facts: JobHeadProps['company']) => facts.filter(Boolean).join(' | ')

/** A job in short: in the list, and at the top of its page. */
export function JobHead({ job, name, company }: JobHeadProps) {
  const picture = pictureHttpService.getPictureSrc({ BindTableName: 'R1832CompanyInfo', BindTableID: job.CompanyID })
  return (
    <>
      <div className="job-line">
        {name ?? <h2 className="detail-title">{job.JobName}</h2>}
        <strong>{salaryText(job)}</strong>
      </div>
      <div className="job-line">
        <p>{line([job.ExperienceName, job.EducationName, job.NatureName])}</p>
        <time className="caption">{formatDate(job.InputTime, 'MM-dd')}</time>
      </div>
      {job.JobLabelName && <span className="tag one-line job-label">{job.JobLabelName}</span>}
      <div className="job-company">
        <ImageAuto path={picture} />
        <div>
          <p>{job.CompanyName}</p>
          <p className="caption">{line(company)}</p>
        </div>
      </div>
    </>
  )
}
