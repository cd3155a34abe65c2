import { lazyPart } from '@/core/loading/lazyPart'
import { afterFirstPaint } from '@/core/reporting/afterFirstPaint'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'

export const BackgroundLocationSharingService = lazyPart(async () => {
  await afterFirstPaint()
  // The first page comes first: nobody has to know so soon where the person is.
  await delay(3 * TimeMs.SECOND)
  return import('@/location/sharing/uploads/BackgroundLocationSharingService')
})
