import { toast, ValidatorControl } from '@/corekit'

/** Whether nothing is wrong with a form; else says so in one line. */
export function isValid(...fields: string[][]): boolean {
  const messages = ValidatorControl(...fields)
  if (messages.length) toast.fail(messages.join(), 1)
  return !messages.length
}
