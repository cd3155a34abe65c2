import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { GraphQLFailure } from './GraphQLFailure'
import { getFailureKind } from './getFailureKind'

/** Whether the backend answered, but with an error that may soon be over. A lost network takes longer to return. */
const isInternalError = (failure: unknown) =>
  failure instanceof GraphQLFailure &&
  Boolean(failure.status || failure.source) &&
  getFailureKind(failure) === 'outOfReach'

/** For a single question on which much depends. If the backend has only failed internally, it is asked once more. */
export const retryOnce = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  ask().catch(async (failure) => {
    if (!isInternalError(failure)) throw failure
    await delay(TimeMs.SECOND)
    return ask()
  })
