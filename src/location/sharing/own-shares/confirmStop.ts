import type { Environment } from 'relay-runtime'
import { isShareOver } from './isShareOver'

/** Rejects only when others may still see the person, and not when nothing but the answer was lost. */
export const confirmStop = <Payload>(
  environment: Environment,
  sessionId: string,
  answer: Promise<Payload>,
): Promise<Payload | undefined> =>
  answer.catch(async (failure) => {
    if (await isShareOver(environment, sessionId).catch(() => false)) return undefined
    throw failure
  })
