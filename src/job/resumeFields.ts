/*
 * Describes the résumé once, as sections of fields, from which the rest is derived: the rows for
 * reading, the inputs and checks for editing, and the body that is sent. A field added to the
 * table appears in all of these, and one taken out is neither shown nor sent.
 */
import { Validators, type Rule } from '@/corekit'
import type { Resume } from '@/services/resume'

/**
 * The ID is left out because it goes to `put` beside the body, not within it.
 */
type ResumeText = Omit<Resume, 'ID'>

interface ResumeField {
  /**
   * Names the property in state and body alike, so a key used twice would make two rows edit one
   * value.
   */
  key: keyof ResumeText
  label: string
  /**
   * Absent for a single line of text. A 'date' opens a picker, 'number' takes decimal input and
   * 'lines' a text area that grows.
   */
  kind?: 'date' | 'number' | 'lines'
  /** What must hold, and under what name messages speak of the field. */
  name?: string
  /**
   * Without rules a field is optional: it is neither checked nor marked as required.
   */
  rules?: readonly Rule[]
}

const { required, cellphone, email } = Validators

/** All that a résumé holds, in the order in which it is read, written and sent. */
export const resumeSections: readonly { title: string; fields: readonly ResumeField[] }[] = [
  {
    title: '基本信息',
    fields: [
      { key: 'Name', label: '姓名', rules: [required] },
      { key: 'BirthDate', label: '出生年月', kind: 'date', name: '出生日期', rules: [required] },
      { key: 'Native', label: '民族' },
      { key: 'Marriage', label: '婚姻' },
      { key: 'Domicile', label: '户籍地' },
      { key: 'PoliticsName', label: '政治面貌' },
      { key: 'EducationName', label: '最高学历', rules: [required] },
      { key: 'City', label: '所在城市' },
      { key: 'ContactPhone', label: '联系电话', rules: [required, cellphone] },
      { key: 'Email', label: '联系邮箱', rules: [required, email] },
      { key: 'Introduce', label: '一句话介绍' },
    ],
  },
  {
    title: '外语水平',
    fields: [
      { key: 'LanguagesName', label: '语种' },
      { key: 'HearName', label: '听说能力' },
      { key: 'ReadWriteName', label: '读写能力' },
    ],
  },
  {
    title: '教育经历',
    fields: [
      { key: 'School', label: '学校名称' },
      { key: 'MajorName', label: '所学专业' },
      { key: 'Graduation', label: '毕业年份' },
      { key: 'DegreeName', label: '所读学位' },
    ],
  },
  {
    title: '求职意向',
    fields: [
      { key: 'JobStatusName', label: '求职状态' },
      { key: 'JobExpect', label: '期望职位' },
      { key: 'NatureName', label: '工作性质' },
      { key: 'ExpectSalary', label: '期望薪资', kind: 'number' },
      { key: 'Explain', label: '补充说明' },
    ],
  },
  {
    title: '工作经历',
    fields: [
      { key: 'CompanyName', label: '公司名称' },
      { key: 'Position', label: '所任职位' },
      { key: 'StartTime', label: '入职时间', kind: 'date' },
      { key: 'EndTime', label: '离职时间', kind: 'date' },
      { key: 'WorkContent', label: '工作内容', kind: 'lines' },
    ],
  },
  { title: '自我描述', fields: [{ key: 'Describe', label: '自我描述', kind: 'lines' }] },
]

/**
 * Keeps the order of the sections. resumeBody copies just these keys, which keeps `hasResume` and
 * other properties of the draft out of what is sent.
 */
export const resumeFields = resumeSections.flatMap(({ fields }) => fields)

/** What is sent of a résumé. No page shows "Education", and yet the server is always sent this. */
export const resumeBody = (resume: ResumeText) => ({
  ...(Object.fromEntries(resumeFields.map(({ key }) => [key, resume[key]])) as ResumeText),
  Education: '123',
})
