/*
 * Lays out one institution as a head card and four tabs, purely from its props: it loads nothing
 * and holds no state. The page that renders it requests the institution and the two picture lists
 * separately, so a list may still be undefined when the organization is already there.
 */
import { List } from 'antd-mobile'
import { PhoneRow } from '@/components/PhoneRow'
import { formatDate, Row, Tabs } from '@/corekit'
import type { AttachRecord } from '@/services/file'
import type { Organization } from '@/services/institution'
import { InstitutionHead } from '../institution/InstitutionHead'
import { CaptionedPictures, Introduction, WebsiteRow } from '../Sections'

interface InstitutionViewProps {
  /**
   * Has to be present, as its fields are read without a check; the page renders this view only
   * once the institution's detail has come.
   */
  organization: Organization
  qualifications: readonly AttachRecord[] | undefined
  /**
   * These fill the 营业执照 row inside the last tab, whereas the qualifications have a tab to
   * themselves.
   */
  licences: readonly AttachRecord[] | undefined
}

/** The institution as its own company sees it. */
export const InstitutionView = ({ organization, qualifications, licences }: InstitutionViewProps) => (
  <>
    <InstitutionHead title="我的机构" isExact organization={organization} />
    <section className="card market-tabs">
      <Tabs
        tabs={[
          { title: '服务介绍', content: <Introduction html={organization.Summary} /> },
          {
            title: '联系信息',
            content: (
              <List>
                <Row label="联系人" extra={organization.ContactPerson} />
                <PhoneRow label="手机号码" number={organization.Mobile} />
                <PhoneRow label="固定电话" number={organization.Tel} />
                <Row label="公司邮箱" extra={organization.Email} />
                <WebsiteRow label="公司官网" address={organization.Website} />
              </List>
            ),
          },
          { title: '公司资质', content: <CaptionedPictures pictures={qualifications} /> },
          {
            title: '注册信息',
            content: (
              <List>
                <Row label="成立时间" extra={formatDate(organization.RegistDate)} />
                <Row label="统一信用代码" extra={organization.BusinessCode} />
                <Row label="纳税人识别号" extra={organization.StateTaxCode} />
                <Row label="营业执照">
                  <CaptionedPictures pictures={licences} />
                </Row>
              </List>
            ),
          },
        ]}
      />
    </section>
  </>
)
