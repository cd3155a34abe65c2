import { createOperationDescriptor, type Environment, type RequestDescriptor } from 'relay-runtime'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { logFailure } from './logFailure'
import { withHeldPages } from './withHeldPages'

interface Asking {
  askedAt: number
  /** Until the next time. It grows while no answer helps: two pages may go on leaving holes in each other's data. */
  pause: number
  running?: Promise<void>
}

const askings = new WeakMap<Environment, Map<string, Asking>>()

const findAsking = (environment: Environment, { identifier }: RequestDescriptor): Asking => {
  const known = askings.get(environment) ?? new Map<string, Asking>()
  askings.set(environment, known)
  const asking = known.get(identifier) ?? { askedAt: 0, pause: 0 }
  known.set(identifier, asking)
  return asking
}

/** Asks a query's question once more for all who miss something of its answer. Resolves also when none comes. */
export function askAgain(environment: Environment, question: RequestDescriptor): Promise<void> {
  const asking = findAsking(environment, question)
  const ask = async () => {
    const quiet = Date.now() - asking.askedAt
    if (quiet > TimeMs.MINUTE) asking.pause = 0
    await delay(asking.pause - quiet)
    asking.askedAt = Date.now()
    asking.pause = Math.min(asking.pause * 2 || TimeMs.SECOND, TimeMs.MINUTE)
    const variables = withHeldPages(environment, question)
    const operation = createOperationDescriptor(question.node, variables, { force: true })
    await environment
      .execute({ operation })
      .toPromise()
      .catch((failure: Error) => logFailure(question.node.params.name, failure))
    asking.running = undefined
  }
  asking.running ??= ask()
  return asking.running
}
