import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { GraphQLFailure } from './GraphQLFailure'
import { getFailureKind } from './getFailureKind'

/** There was an answer, though a bad one. The next may be better, while a lost network takes longer to come back. */
const hasStumbled = (failure: unknown) =>
  failure instanceof GraphQLFailure &&
  Boolean(failure.status || failure.source) &&
  getFailureKind(failure) === 'outOfReach'

/** For a single question on which much depends: where the backend has only stumbled, it is asked once more. */
export const askTwice = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  ask().catch(async (failure) => {
    if (!hasStumbled(failure)) throw failure
    await delay(TimeMs.SECOND)
    return ask()
  })
