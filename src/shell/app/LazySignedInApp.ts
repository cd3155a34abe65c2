import type { Environment } from 'relay-runtime'
import { lazyPart } from '@/core/loading/lazyPart'
import { storedSession } from '@/core/session/storedSession'
import { AppLoading } from '../boot/AppLoading'

export const LazySignedInApp = lazyPart(() => import('./SignedInApp'), AppLoading)

/**
 * If a session is stored, the app requests its first data while the backend is still checking the session. If that
 * fails, it asks again when it is drawn.
 */
export async function prepareSignedInApp(environment: Environment): Promise<void> {
  const { sessionToken } = await storedSession.read()
  if (sessionToken) (await LazySignedInApp.preload()).prefetchAppData(environment)
}
