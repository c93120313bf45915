import type { Contact } from '@/components/form'
import { app, Refusal, type Fx, type Id } from '@/corekit'
import { parkCatalogueService, type Catalogue } from '@/services/park'
import { tagService, type Tag } from '@/services/tag'
import type { WorkOrder } from '@/services/workOrder'
import '@/components/form/common.model'

/** What a plain request form holds; each form has some of it. */
export interface RequestForm extends Contact {
  isEdit: boolean
  /** Kinds of request, and what belongs to one of them. */
  tags?: Tag[]
  typeTag?: Tag
  /** In the order in which they were chosen. */
  repairItems?: Tag[]
  title?: string
  address?: string
  description?: string
  /** "yyyy-MM-dd". */
  startDate?: string
  endDate?: string
}

interface Submission {
  /** Of the catalogue. */
  code: string
  /** The order's own fields, as the form stood at the tap. */
  write: (catalogue: Catalogue) => Partial<WorkOrder>
  callback: (id: Id) => void
}

/** For every form that files an order of a catalogue. */
const requestEffects = {
  /** Fills in whom the park may ask. What was typed meanwhile stays. */
  async getContact(_: object, fx: Fx<Contact>) {
    await fx.put({
      type: 'common/getContactMsg',
      callback: ({ contactName, contactMobile, contactEmail, companyName }) => {
        const { state } = fx
        fx.input({
          contactName: state.contactName || contactName,
          contactMobile: state.contactMobile || contactMobile,
          contactEmail: state.contactEmail || contactEmail,
          companyName: state.companyName || companyName,
        })
      },
    })
  },

  async submitRequest({ code, write, callback }: Submission, fx: Fx<object>) {
    const catalogue = await parkCatalogueService.getCateByCode(code)
    if (!catalogue) throw new Refusal('当前园区暂未开通该服务')
    await fx.put({ type: 'common/submitWorkOrder', data: write(catalogue), callback })
  },
}

const form = {
  state: { isEdit: false } as RequestForm,
  effects: {
    ...requestEffects,
    async getTags({ tagClass }: { tagClass: string }, fx: Fx<RequestForm>) {
      fx.input({ tags: await tagService.getTagByTagClass(tagClass) })
    },
  },
}

const repair = app.model({ namespace: 'repair', ...form })
const complain = app.model({ namespace: 'complain', ...form })
const need = app.model({ namespace: 'need', ...form })
const parking = app.model({ namespace: 'parking', ...form })
const viewRoom = app.model({ namespace: 'viewRoom', ...form })
const consultAsk = app.model({ namespace: 'consultAsk', ...form })

declare module '@/corekit' {
  interface Models {
    repair: typeof repair
    complain: typeof complain
    need: typeof need
    parking: typeof parking
    viewRoom: typeof viewRoom
    consultAsk: typeof consultAsk
  }
}
