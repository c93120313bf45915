import '@/session/user.model'
import { app, type Fx, type Id } from '@/corekit'
import { cashInvoiceService, type InvoiceTitle } from '@/services/cash'
import { currentPark } from '@/session/park'
import type { InvoiceChoice } from './invoiceChoice'
import { subjectOf, type InvoiceSubject, type InvoiceType } from './invoiceKinds'
import { NO_TITLE, titleBody, type TitleFields } from './invoiceTitle'

/** The models of the order forms beneath which a title can be added. */
export type TitleReceiver = 'roomorder' | 'positionorder'

interface EditedTitle extends TitleFields {
  /** Of a saved title. */
  ID?: number
  type?: InvoiceType
  comOrPerType?: InvoiceSubject
}

/** The typed title as the server keeps it, with its park and its owner. */
async function readTitle(fx: Fx<EditedTitle>): Promise<Omit<InvoiceTitle, 'ID'>> {
  const title = {
    ...titleBody(fx.state.type, fx.state),
    InvoiceTypeID: fx.state.type,
    BindTableName: 'KXResource',
    ParkID: currentPark().ParkID,
  }
  await fx.put({ type: 'user/getCurrentUser' })
  return { ...title, BindTableID: fx.select('user')?.ID ?? '' }
}

/** An invoice title while it is written. */
const invoiceTitleEdit = app.model({
  namespace: 'invoiceTitleEdit',
  state: { ...NO_TITLE } as EditedTitle,
  effects: {
    async getInvoiceTitleEdit({ data }: { data: Id }, fx) {
      const title = await cashInvoiceService.getInvoiceDetail<InvoiceTitle>(data)
      const type = title.InvoiceTypeID as InvoiceType
      fx.input({ ...title, type, comOrPerType: subjectOf(type) })
    },
    /** The form that the title was added for takes it as its choice. */
    async submitInvoiceTitle({ receiver, callback }: { receiver?: TitleReceiver; callback: () => void }, fx) {
      const title = await readTitle(fx)
      // What the server leaves out of its answer is as it was sent.
      const invoice = { ...title, ...(await cashInvoiceService.addITitle(title)) }
      const invoiceType = title.InvoiceTypeID as InvoiceType
      const choice: InvoiceChoice = { invoice, invoiceType, comOrPerType: subjectOf(invoiceType) }
      if (receiver) fx.put({ type: `${receiver}/input`, data: choice })
      callback()
    },
    async modifyInvoiceTitle({ id, callback }: { id: Id; callback: () => void }, fx) {
      await cashInvoiceService.modifyITitle({ id, data: { ...(await readTitle(fx)), id } })
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    invoiceTitleEdit: typeof invoiceTitleEdit
  }
}
