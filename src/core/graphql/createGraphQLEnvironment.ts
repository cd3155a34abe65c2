import {
  type Environment,
  type MissingFieldHandler,
  Network,
  RecordSource,
  ROOT_TYPE,
  type StoreUpdater,
} from 'relay-runtime'
import { TimeMs } from '../time/TimeMs'
import { fetchGraphQL } from './fetchGraphQL'
import { GuardedEnvironment } from './GuardedEnvironment'
import { RecordStore } from './RecordStore'
import { ResponseCache } from './ResponseCache'

/** How long a response counts as fresh, both in the response cache and in the record store. */
const RESPONSE_CACHE_TTL_MS = TimeMs.MINUTE
const RESPONSE_CACHE_SIZE = 250

const responseCaches = new WeakMap<Environment, ResponseCache>()

/** Lets queries for a single conversation find those that a list has loaded. */
const findChannel: MissingFieldHandler = {
  kind: 'linked',
  handle: ({ name }, parent, { id }) =>
    name === 'channel' && parent?.getType() === ROOT_TYPE ? id : undefined,
}

/**
 * The ids of chat messages come from their senders' devices. Somebody could copy one, and their text would replace the
 * original. So each answer has its own records for them.
 */
const getDataID = ({ id }: { id?: string }, type: string) => (type === 'QuillmarMessage' ? undefined : id)

/**
 * A record store with its own response cache, filled from one endpoint: "graphql" for the signed-in app, "public" for
 * pages that need no session.
 */
export function createGraphQLEnvironment(endpoint: 'graphql' | 'public'): Environment {
  const responseCache = new ResponseCache({ size: RESPONSE_CACHE_SIZE, ttl: RESPONSE_CACHE_TTL_MS })
  const environment: Environment = new GuardedEnvironment({
    network: Network.create(fetchGraphQL(endpoint, responseCache, () => hasEnded(environment))),
    missingFieldHandlers: [findChannel],
    getDataID,
    store: new RecordStore(new RecordSource(), { queryCacheExpirationTime: RESPONSE_CACHE_TTL_MS }),
  })
  responseCaches.set(environment, responseCache)
  return environment
}

/** Sends the next queries over the network, for instance after a moderator has removed something. */
export const clearResponseCache = (environment: Environment): void => responseCaches.get(environment)?.clear()

/** For a mutation that succeeded although its response was lost. Queries from before it are outdated. */
export const clearForMutation = (environment: Environment): void =>
  responseCaches.get(environment)?.clearForMutation()

/**
 * Changes the record store according to a push. Responses with one of the `fields` may predate it: cached ones are
 * dropped, and `updater` is called again after each one that is still on its way. So it must set values, and not count
 * up.
 */
export function commitPush(environment: Environment, fields: readonly string[], updater: StoreUpdater): void {
  const apply = () => environment.commitUpdate(updater)
  responseCaches.get(environment)?.recordPush(fields, apply)
  apply()
}

/**
 * Resolves to the answer and to what pushes have changed until then in the `fields`. Call the changes again after one of
 * your own that should have come before them.
 */
export const collectPushesUntil = <Answer>(
  environment: Environment,
  answer: Promise<Answer>,
  fields: readonly string[],
) => responseCaches.get(environment)!.collectPushesUntil(answer, fields.join())

const endedEnvironments = new WeakSet<Environment>()

/**
 * Marks the environment of a session that is over. From then on, `mutate` and `fetchData` refuse it: they would send
 * requests in the name of whoever has signed in since.
 */
export const endEnvironment = (environment: Environment): void => void endedEnvironments.add(environment)

export const hasEnded = (environment: Environment): boolean => endedEnvironments.has(environment)
