import type { Environment } from 'relay-runtime'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { removeOwnShares } from './ownShares'

const IS_STOPPED = 'isStopped'

/** Call this when the backend says that a share is over. It may be one from this device. */
export function markShareStopped(environment: Environment, sessionId: string): void {
  commitPush(environment, [IS_STOPPED], (store) => store.get(sessionId)?.setValue(true, IS_STOPPED))
  removeOwnShares(({ id }) => id === sessionId)
}
