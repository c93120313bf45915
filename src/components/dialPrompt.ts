import { alert, openContact } from '@/corekit'

/** The screen has settled by then. */
const SETTLED = 1000

function ask(number: string, dial: () => void): void {
  alert('拨号提示', `您确定要拨打${number}？`, [{ text: '取消' }, { text: '确认', onPress: dial }])
}

/** Asks, then dials after a second. */
export const dialPrompt = (number: string): void =>
  ask(number, () => setTimeout(() => openContact('tel', number), SETTLED))

/** Asks, then dials at once. */
export const confirmDial = (number: string): void => ask(number, () => openContact('tel', number))
