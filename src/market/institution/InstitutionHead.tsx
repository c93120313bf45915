/*
 * Draws the head card of an institution from the row it is given, without loading anything beyond
 * the picture's path.
 */
import { ImageAuto } from '@/corekit'
import type { Organization } from '@/services/institution'
import '../market-card.css'
import { pictureOf } from '../pictures'
import '../sections.css'
import { shortCount } from '../shortCount'
import { TypeTags } from '../TypeTags'
import './institution-head.css'

const SHOWN_TYPES = 2

/**
 * With isExact the ApplyNumber is printed in full, 0 if it is missing; without it the number goes
 * through shortCount. The company's own view sets both isExact and a title, while the public
 * detail page leaves out both, so no heading is drawn there.
 */
interface InstitutionHeadProps {
  organization: Organization
  title?: string
  /** Applications are counted to the last. */
  isExact?: boolean
}

/** What an institution is, at the top of its pages. */
export const InstitutionHead = ({ organization, title, isExact }: InstitutionHeadProps) => (
  <section className="card institution-head">
    {title && <h3 className="item-title">{title}</h3>}
    <ImageAuto className="market-card-picture" path={pictureOf('KXInstitution', organization.ID)} />
    <div>
      <h2 className="detail-title two-lines">{organization.OrganizationName}</h2>
      <TypeTags names={organization.ServiceCatalogueNames} most={SHOWN_TYPES} rest="arrow" />
      <p className="caption">
        <span>{organization.ProductNum ?? 0}个产品</span>
        <span>{isExact ? (organization.ApplyNumber ?? 0) : shortCount(organization.ApplyNumber)}人申请</span>
      </p>
    </div>
  </section>
)
