import type { Environment } from 'relay-runtime'
import { clearForMutation } from './createGraphQLEnvironment'
import { retryOnce } from './retryOnce'

/**
 * Passes on the answer to a change. Rejects only if the change was not made, and not if only its answer was lost.
 * `isDone` asks the backend about that. If it fails, too, the change counts as failed.
 */
export const verifyOnFailure = <Payload>(
  environment: Environment,
  answer: Promise<Payload>,
  isDone: () => Promise<boolean>,
): Promise<Payload | undefined> =>
  answer.catch(async (failure) => {
    if (!(await retryOnce(isDone).catch(() => false))) throw failure
    clearForMutation(environment)
    return undefined
  })
