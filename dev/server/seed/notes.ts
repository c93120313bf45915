import { moment } from './dates'

/** Records for the sample pages in `dev/samples`. */
export const seedNotes = () => ({
  notes: Array.from({ length: 45 }, (_, i) => ({ ID: i + 1, Title: `便签 ${i + 1}`, InputTime: moment(-1) })),
})
