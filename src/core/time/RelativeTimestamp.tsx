import { formatRelativeTimestamp } from './formatRelativeTimestamp'
import { parseTimestamp } from './parseTimestamp'
import { useClock } from './useClock'

/** When something was written, if that is known. The day joins the time at midnight, also while the page stays open. */
export const RelativeTimestamp = ({ time }: { time: string | number | null | undefined }) =>
  useClock(() => formatRelativeTimestamp(parseTimestamp(time ?? '')))
