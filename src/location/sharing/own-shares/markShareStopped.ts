import type { Environment } from 'relay-runtime'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { removeOwnShares } from './ownShares'

const IS_STOPPED = 'isStopped'

/** The backend has told that a share is over, which may be one of this device. */
export function markShareStopped(environment: Environment, sessionId: string): void {
  commitPush(environment, [IS_STOPPED], (store) => store.get(sessionId)?.setValue(true, IS_STOPPED))
  removeOwnShares(({ id }) => id === sessionId)
}
