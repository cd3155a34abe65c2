import { createOperationDescriptor, type Environment, type RequestDescriptor } from 'relay-runtime'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { logFailure } from './logFailure'
import { withHeldPages } from './withHeldPages'

/** The refetches of one query. */
interface Refetches {
  running?: Promise<void>
  latestAt: number
  /** Until the next one. It grows while none helps: two pages may go on leaving holes in each other's data. */
  pause: number
}

const refetchesOf = new WeakMap<Environment, Map<string, Refetches>>()

function findRefetches(environment: Environment, { identifier }: RequestDescriptor): Refetches {
  const all = refetchesOf.get(environment) ?? new Map<string, Refetches>()
  const refetches = all.get(identifier) ?? { latestAt: 0, pause: 0 }
  refetchesOf.set(environment, all.set(identifier, refetches))
  return refetches
}

/** Asks a query once more for all who miss something of its data. Resolves also when no answer comes. */
export function refetchQuery(environment: Environment, request: RequestDescriptor): Promise<void> {
  const refetches = findRefetches(environment, request)
  const refetch = async () => {
    const elapsed = Date.now() - refetches.latestAt
    if (elapsed > TimeMs.MINUTE) refetches.pause = 0
    await delay(Math.max(refetches.pause - elapsed, 0))
    refetches.latestAt = Date.now()
    refetches.pause = Math.min(refetches.pause * 2 || TimeMs.SECOND, TimeMs.MINUTE)

    const variables = withHeldPages(environment, request)
    const operation = createOperationDescriptor(request.node, variables, { force: true })
    await environment
      .execute({ operation })
      .toPromise()
      .catch((failure: Error) => logFailure(request.node.params.name, failure))
    refetches.running = undefined
  }
  refetches.running ??= refetch()
  return refetches.running
}
