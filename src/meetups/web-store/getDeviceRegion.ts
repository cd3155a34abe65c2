import { once } from 'es-toolkit'
import { Region } from '@/core/device/Region'
import { logError } from '@/core/reporting/logError'

/** The device's home region, such as "US". Empty if the device doesn't tell. */
export const getDeviceRegion = once(async (): Promise<string> => {
  try {
    return (await Region.getDeviceRegion()).region
  } catch (error) {
    logError('getDeviceRegion', 'getDeviceRegion', 'getDeviceRegion', error)
    return ''
  }
})
