import { hostSettings } from '../../src/corekit/settings'

const NOTICES: Record<string, string> = { aliPay: 'Cash/Alipay/Notify', wechatPay: 'Cash/Wxpay/Notify' }

/** Whoever takes the money tells the park server about it; what the phone tells its page proves nothing. */
export async function reportPayment(ability: string, record: unknown): Promise<void> {
  const notice = NOTICES[ability]
  if (!notice) return
  const address = new URL(notice, hostSettings.server.url)
  await fetch(address, { method: 'POST', body: JSON.stringify(record) })
}
