import { createOperationDescriptor, type Environment, type RequestDescriptor } from 'relay-runtime'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { hasEnded } from './createGraphQLEnvironment'
import { logFailure } from './logFailure'
import { withLoadedPages } from './withLoadedPages'

interface Refetches {
  running?: Promise<void>
  latestAt: number
  /** Milliseconds until the next refetch. They grow, since two pages may keep overwriting each other's data. */
  pause: number
}

const refetchesOf = new WeakMap<RequestDescriptor, Refetches>()

async function refetch(environment: Environment, request: RequestDescriptor, refetches: Refetches) {
  const elapsed = performance.now() - refetches.latestAt
  if (elapsed > TimeMs.MINUTE) refetches.pause = 0
  await delay(Math.max(refetches.pause - elapsed, 0))
  // After a logout, the query would be sent for the next person. The waiting components are about to be unmounted.
  if (hasEnded(environment)) await new Promise(() => {})
  refetches.latestAt = performance.now()
  refetches.pause = Math.min(refetches.pause * 2 || TimeMs.SECOND, TimeMs.MINUTE)

  const variables = withLoadedPages(environment, request)
  const operation = createOperationDescriptor(request.node, variables, { force: true })
  await environment
    .execute({ operation })
    .toPromise()
    .catch((failure: Error) => logFailure(request.node.params.name, failure))
  refetches.running = undefined
}

/** Sends a page's query again for all components that lack some of its data. Resolves even if that fails. */
export function refetchQuery(environment: Environment, request: RequestDescriptor): Promise<void> {
  const refetches = refetchesOf.get(request) ?? { latestAt: -Infinity, pause: 0 }
  refetchesOf.set(request, refetches)
  refetches.running ??= refetch(environment, request, refetches)
  return refetches.running
}
