import type { ConcreteRequest, GraphQLResponse, OperationType, Variables } from 'relay-runtime'
import { type ApiEndpoint, ApiEndpoints } from '../http/ApiEndpoints'
import { CLIENT_INFO_HEADER } from '../http/headers'
import { setSessionHeaders } from '../http/setSessionHeaders'
import { getWebClientInfo } from '../http/webClientInfo'
import type { StoredSession } from '../session/storedSession'
import { readWebSession } from '../session/webSession'
import { toAsciiJson } from '../text/toAsciiJson'
import { hearBackendTime } from '../time/hearBackendTime'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import type { GraphQLResponseBody } from './graphQLErrors'
import { repairResponse } from './repairResponse'

/** Callers whose answer has not arrived by then send the query again. */
const TIMEOUT_MS = 10 * TimeMs.SECOND

/** Nobody needs an older one, as the app has started with a different page. */
const MAX_AGE_MS = TimeMs.MINUTE

interface EarlyAnswer {
  sessionToken: string
  askedAt: number
  /** Undefined after a failure, or if there is no answer in time. */
  body: Promise<GraphQLResponseBody | undefined>
  /** The body, once it has arrived. */
  here?: GraphQLResponseBody
}

/** By query and variables. */
const answers = new Map<string, EarlyAnswer>()

const readSessionToken = (endpoint: ApiEndpoint) =>
  (endpoint === 'graphql' && readWebSession('sessionToken')) || ''

async function send(endpoint: ApiEndpoint, query: string, variables: Variables, sessionToken: string) {
  const headers = new Headers({
    'Content-Type': 'application/json',
    [CLIENT_INFO_HEADER]: toAsciiJson(getWebClientInfo()),
  })
  if (sessionToken) setSessionHeaders(headers, { sessionToken, csrfToken: readWebSession('csrfToken') ?? '' })
  const askedAt = Date.now()
  const response = await fetch(ApiEndpoints.get(endpoint), {
    method: 'POST',
    headers,
    body: JSON.stringify({ query, variables }),
  })
  const body: GraphQLResponseBody = await response.json()
  hearBackendTime(response.headers.get('Date'), askedAt)
  if (!response.ok || !body.data || body.errors) return undefined
  repairResponse(body.data)
  return body
}

/**
 * Sends a query before the code that needs it has loaded. The first caller that sends the same query with the same
 * variables in the same session gets the answer.
 */
export async function fetchEarly<Query extends OperationType>(
  { params }: ConcreteRequest,
  variables: Query['variables'],
  endpoint: 'graphql' | 'public' = 'graphql',
): Promise<Query['rawResponse'] | undefined> {
  const sessionToken = readSessionToken(endpoint)
  const answer = send(endpoint, params.text!, variables, sessionToken).catch(() => undefined)
  const body = Promise.race([answer, delay(TIMEOUT_MS).then(() => undefined)])
  const early: EarlyAnswer = { sessionToken, askedAt: Date.now(), body }
  answers.set(params.text + JSON.stringify(variables), early)
  early.here = await body
  return early.here?.data ?? undefined
}

const take = (query: string, variables: Variables): EarlyAnswer | undefined => {
  const key = query + JSON.stringify(variables)
  const early = answers.get(key)
  answers.delete(key)
  return early && Date.now() - early.askedAt < MAX_AGE_MS ? early : undefined
}

/** The answer itself, for a page that is drawn with it at once. Undefined while it is on its way. */
export function takeArrivedAnswer(
  endpoint: ApiEndpoint,
  query: string,
  variables: Variables,
): GraphQLResponse | undefined {
  const early = answers.get(query + JSON.stringify(variables))
  if (!early?.here || early.sessionToken !== readSessionToken(endpoint)) return
  return take(query, variables)?.here as GraphQLResponse | undefined
}

/** Undefined if nobody has asked early. If the answer belongs to another session, it resolves to undefined. */
export function takeEarlyAnswer(
  query: string,
  variables: Variables,
  readSession: () => Promise<Pick<StoredSession, 'sessionToken'>>,
): EarlyAnswer['body'] | undefined {
  const early = take(query, variables)
  return (
    early &&
    readSession().then((present) => (present.sessionToken === early.sessionToken ? early.body : undefined))
  )
}
