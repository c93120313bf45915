import dayjs from 'dayjs'

/** A moment counted from today, as the server writes it: `moment(-2, '09:30')` is the day before yesterday. */
export const moment = (days: number, time = '00:00') => `${dayjs().add(days, 'day').format('YYYY-MM-DD')}T${time}:00`

/** This moment, as the server notes it with a record. */
export const now = () => dayjs().format('YYYY-MM-DDTHH:mm:ss')
