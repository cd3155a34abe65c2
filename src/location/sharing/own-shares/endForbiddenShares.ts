import type { Environment } from 'relay-runtime'
import { EmbeddableGeolocation } from '@/core/device/EmbeddableGeolocation'
import { toGeolocationState } from '@/core/device/permissionRules'
import { stopShare } from './stopShare'
import { UserLocationStore } from './UserLocationStore'

/**
 * Ends the shares from this device if the app may no longer know where it is. Otherwise, people would go to where they
 * last saw the person. Rejects if the device or the backend does not answer.
 */
export async function endForbiddenShares(environment: Environment): Promise<void> {
  if (toGeolocationState(await EmbeddableGeolocation.checkPermissions()) !== 'denied') return
  for (const { id } of UserLocationStore.get('shares') ?? []) await stopShare(environment, id)
}
