import { formatDate } from '@/corekit'
import type { Policy } from '@/services/policy'

/** From when and until when a policy holds; "" when nobody says. */
export function validityOf({ EffectTime, ExpirationTime }: Policy): string {
  const [start, end] = [formatDate(EffectTime), formatDate(ExpirationTime)]
  if (start && end) return `${start}~${end}`
  return start ? `${start}起` : end && `${end}止`
}
