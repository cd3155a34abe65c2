import { once } from 'es-toolkit'
import { Region } from '@/core/device/Region'
import { logError } from '@/core/reporting/logError'

/** Where the device says that it is at home, such as "US"; the empty text where it says nothing. */
export const getDeviceRegion = once(async (): Promise<string> => {
  try {
    return (await Region.getDeviceRegion()).region
  } catch (error) {
    logError('getDeviceRegion', 'getDeviceRegion', 'getDeviceRegion', error)
    return ''
  }
})
