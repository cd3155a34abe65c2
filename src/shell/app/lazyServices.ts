import { lazyPart } from '@/core/loading/lazyPart'
import { afterFirstPaint } from '@/core/reporting/afterFirstPaint'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'

export const LateServices = lazyPart(async () => {
  await afterFirstPaint()
  // The first page takes precedence: nobody needs to know the person's location that soon.
  await delay(3 * TimeMs.SECOND)
  return import('./LateServices')
})
