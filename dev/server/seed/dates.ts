import dayjs from 'dayjs'

/** A moment counted from today, as the server writes it: `moment(-2, '09:30')` is the day before yesterday. */
export const moment = (days: number, time = '00:00') => `${dayjs().add(days, 'day').format('YYYY-MM-DD')}T${time}:00`

/** So many minutes before this moment, as the server notes it with a record. */
export const ago = (minutes: number) => dayjs().subtract(minutes, 'minute').format('YYYY-MM-DDTHH:mm:ss')

export const now = () => ago(0)
