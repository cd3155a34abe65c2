import { formatRelativeTimestamp } from './formatRelativeTimestamp'
import { parseTimestamp } from './parseTimestamp'
import { useClock } from './useClock'

/** When something was written, if known. The day is added at midnight, even while the page stays open. */
export const RelativeTimestamp = ({ time }: { time: string | number | null | undefined }) =>
  useClock(() => formatRelativeTimestamp(parseTimestamp(time ?? '')))
