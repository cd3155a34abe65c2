import { Geolocation, type Position, type PositionOptions } from '@capacitor/geolocation'
import { isIOS } from '../platform/platform'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

let request: Promise<Position> | undefined

const forget = (): void => {
  request = undefined
}

/** The first position that a watch reports. The next request waits up to 2 seconds for the watch to stop. */
const watchOnce = (options: PositionOptions = {}): Promise<Position> => {
  let watch!: Promise<string>
  const position = new Promise<Position>((resolve, reject) => {
    watch = Geolocation.watchPosition(options, (report, error) => {
      if (error) reject(error)
      else if (report) resolve(report)
      else reject(new Error('no position found'))
    })
    watch.catch(reject)
  })
  const stop = async () => Geolocation.clearWatch({ id: await watch })
  Promise.allSettled([position])
    .then(() => Promise.race([stop(), delay(2 * TimeMs.SECOND)]))
    .then(forget, forget)
  return position
}

/** One position for everybody who asks while the phone is looking for it. The first caller's options apply. */
export const fetchPositionOnce = (options?: PositionOptions): Promise<Position> => {
  request ??= isIOS ? watchOnce(options) : Geolocation.getCurrentPosition(options).finally(forget)
  return request
}
