import { formatDateTime } from '@/core/time/formatDateTime'

/** For texts such as "Start: {{date}} {{time}}". */
export const formatMoment = (time: string) => ({
  date: formatDateTime(time, 'date'),
  time: formatDateTime(time, 'time'),
})
