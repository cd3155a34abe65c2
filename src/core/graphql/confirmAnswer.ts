import { askTwice } from './askTwice'

/**
 * Passes on the answer to a change. Rejects only if that has not come about, and not when nothing but the answer was lost.
 * `isDone` asks the backend. When that fails, too, the change counts as failed.
 */
export const confirmAnswer = <Payload>(
  answer: Promise<Payload>,
  isDone: () => Promise<boolean>,
): Promise<Payload | undefined> =>
  answer.catch(async (failure) => {
    if (await askTwice(isDone).catch(() => false)) return undefined
    throw failure
  })
