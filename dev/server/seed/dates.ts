import dayjs from 'dayjs'

/** A moment counted from today, as the server writes it: `moment(-2, '09:30')` is the day before yesterday. */
export const moment = (days: number, time = '00:00') => `${dayjs().add(days, 'day').format('YYYY-MM-DD')}T${time}:00`

/** So many minutes before this moment, as the server notes it with a record. */
export const ago = (minutes: number) => dayjs().subtract(minutes, 'minute').format('YYYY-MM-DDTHH:mm:ss')

export const now = () => ago(0)

/** In minutes. */
export const DAY = 24 * 60

/** Every spelling that clients use, as the server keeps it: "2026/12/23 14:00" is "2026-12-23T14:00:00". */
export function stamp(text = ''): string {
  const [day = '', time = ''] = text.replaceAll('/', '-').split(/[ T]/)
  return `${day}T${time.padEnd(8, ':00').slice(0, 8)}`
}

export const minutesOf = (time: string): number => {
  const [hours, minutes] = time.split(':').map(Number)
  return time.startsWith('23:59') ? DAY : (hours ?? 0) * 60 + (minutes ?? 0)
}
