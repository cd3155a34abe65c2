import { dateTime } from '../i18n/dateTime'
import { parseTimestampMs } from './parseTimestampMs'

export const parseTimestamp = (timestamp: string | number) => dateTime(parseTimestampMs(timestamp))
