import type { Contact } from '@/components/form'
import type { ContactMsg } from '@/components/form/common.model'
import '@/components/form/common.model'
import { Refusal, type Fx, type Id } from '@/corekit'
import { parkCatalogueService } from '@/services/park'
import type { Tag } from '@/services/tag'
import type { MarketTable } from '../pictures'

interface DirectApplication extends Contact {
  description: string
  /** The chosen service type. */
  tag?: Partial<Tag>
  /** Those to choose from, where there is a choice. */
  tags?: Tag[]
  isEdit: boolean
}

export const emptyApplication: DirectApplication = {
  contactName: '',
  contactMobile: '',
  contactEmail: '',
  companyName: '',
  description: '',
  isEdit: false,
}

interface Submission {
  /** Of the catalogue that takes such applications. */
  code: string
  BindTableName: MarketTable
  BindTableID: Id
  /** What was applied for, by the names under which the staff read it. */
  names: Record<string, string | undefined>
  callback: (id: number) => void
}

/** What the short forms share, in which somebody applies for a service without a server-defined form. */
export const directEffects = {
  async getCurrentMember(_: object, fx: Fx<DirectApplication>) {
    const callback = ({ companyID: _, ...contact }: ContactMsg) => {
      // The person may have begun to type.
      const typed = Object.entries(fx.state).filter(([name, value]) => name in contact && value)
      fx.input({ ...contact, ...Object.fromEntries(typed) })
    }
    await fx.put({ type: 'common/getContactMsg', callback })
  },

  async commitForm({ code, names, callback, ...binding }: Submission, fx: Fx<DirectApplication>) {
    const { contactName, contactMobile, contactEmail, companyName, description } = fx.state
    const catalogue = await parkCatalogueService.getCateByCode(code)
    if (!catalogue) throw new Refusal('该服务暂未开通')
    const data = {
      ...binding,
      CatalogueName: catalogue.CatalogName,
      CatalogueID: catalogue.ID,
      ContactPerson: contactName ?? '',
      ContactMobile: contactMobile ?? '',
      ContactEmail: contactEmail ?? '',
      Description: description,
      CustomerName: companyName ?? '',
      Subject: `[${catalogue.CatalogName}] ${description}`,
      FormXML: JSON.stringify(names),
    }
    await fx.put({ type: 'common/submitWorkOrder', data, callback })
  },
}
