/*
 * Renders one institution as a MarketCard with an excerpt, a contact and the number of
 * applications. Dialling is handled here, while opening is left to the caller through onOpen.
 */
import { dialPrompt } from '@/components/dialPrompt'
import { Icon } from '@/components/icon/Icon'
import { removeHtmlTag } from '@/corekit'
import type { Organization } from '@/services/institution'
import { MarketCard } from '../MarketCard'
import { pictureOf } from '../pictures'

/**
 * Counted after the tags have been removed, so the cut can't fall inside one: 80 characters of
 * text lose their last 30.
 */
const EXCERPT = 50

/** An institution of a list. Its telephone number asks whether to call; the rest of the row opens it. */
export function InstitutionRow({ institution, onOpen }: { institution: Organization; onOpen: () => void }) {
  const { ID, OrganizationName, Summary, ContactPerson, Mobile, ApplyNumber = 0 } = institution
  // Without a Mobile there is nothing to dial, so the button gives way to the bare contact name.
  return (
    <MarketCard picture={pictureOf('KXInstitution', ID)} name={OrganizationName} onOpen={onOpen}>
      <p className="two-lines market-card-excerpt">{removeHtmlTag(Summary).slice(0, EXCERPT)}</p>
      <div className="market-card-foot">
        {Mobile ? (
          <button type="button" className="market-card-phone" onClick={() => dialPrompt(Mobile)}>
            <Icon name="phone" size={14} />
            {ContactPerson && <span>{ContactPerson} | </span>}
            <b>{Mobile}</b>
          </button>
        ) : (
          ContactPerson
        )}
        <span>{ApplyNumber}人申请</span>
      </div>
    </MarketCard>
  )
}
