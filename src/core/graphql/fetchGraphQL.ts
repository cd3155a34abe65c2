import { memoize, pickBy } from 'es-toolkit'
import type {
  FetchFunction,
  GraphQLResponse,
  RequestParameters,
  UploadableMap,
  Variables,
} from 'relay-runtime'
import { isEmbedded } from '../host/hostBridge'
import { type ApiEndpoint, ApiEndpoints } from '../http/ApiEndpoints'
import { awaitBackend } from '../http/awaitBackend'
import { HttpError } from '../http/HttpError'
import { type HttpOptions, httpPost } from '../http/httpClient'
import { isCancelled } from '../http/isCancelled'
import { countNetworkRecoveries } from '../http/networkRecoveries'
import { logError } from '../reporting/logError'
import { storedSession } from '../session/storedSession'
import { takeArrivedAnswer, takeEarlyAnswer } from './earlyAnswers'
import { GraphQLFailure } from './GraphQLFailure'
import { getFailureKind } from './getFailureKind'
import type { GraphQLResponseBody } from './graphQLErrors'
import type { ResponseCache } from './ResponseCache'
import { repairResponse } from './repairResponse'

/** Options for a single operation, passed in the `metadata` of its cache settings. */
export interface OperationMetadata {
  /** Keeps the response cache, because this mutation changes nothing that a query reads. */
  disableMutationInvalidation?: boolean
  /** Fields that pushes change as well as this mutation, whose answer may predate them. */
  pushedFields?: readonly string[]
  /** Keeps the response, even while it is on its way, for the next caller that sends the same query. */
  isPrefetch?: boolean
  /** Sends the query once for everybody who wants the same at the same time. */
  isShared?: boolean
  /** For the HTTP request, such as the signal that cancels it. */
  httpOptions?: HttpOptions
}

/** Files are sent beside the JSON, as the GraphQL multipart request specification says. */
function toForm(operations: object, uploadables: UploadableMap): FormData {
  if (!globalThis.FormData) throw new Error('Uploading files without `FormData` not supported.')
  const files = Object.entries(uploadables)
  const form = new FormData()
  form.append('operations', JSON.stringify(operations))
  form.append('map', JSON.stringify(Object.fromEntries(files.map(([key]) => [key, [`variables.${key}`]]))))
  for (const [key, file] of files) form.append(key, file)
  return form
}

async function post(
  address: string,
  { name, text, operationKind }: RequestParameters,
  given: Variables,
  uploadables: UploadableMap | null | undefined,
  options: HttpOptions | undefined,
): Promise<GraphQLResponseBody | undefined> {
  // `$connections`, the lists that a mutation changes, is only for Relay. Some backends refuse undeclared variables.
  const variables =
    operationKind === 'mutation' ? pickBy(given, (_, key) => text!.includes(`$${key}`)) : given
  const operations = { query: text, variables }
  const body = uploadables ? toForm(operations, uploadables) : operations
  // Players go back to their game right after a tap, which closes the page. `keepalive` finishes the request.
  const keepalive = isEmbedded && operationKind === 'mutation' && !uploadables
  try {
    return (
      (await httpPost<GraphQLResponseBody | ''>(address, body, {}, { keepalive, ...options })) || undefined
    )
  } catch (failure) {
    if (isCancelled(failure)) throw failure
    console.error('network error:', failure)
    const { status, data } = failure instanceof HttpError ? failure.response : {}
    throw new GraphQLFailure(name, { status, data }, failure)
  }
}

/** Asks an address for a sign of life. A refusal because somebody's session is over counts as one, too. */
const getPing = memoize(
  (address: string) => () =>
    httpPost(address, { query: 'query isThere_Query { __typename }' }).then(
      () => true,
      (failure) => failure instanceof HttpError && failure.response.status < 500,
    ),
)

/** The app can start without these if it knows who is signed in: they have defaults, or only draw dots. */
const DISPENSABLE_FIELDS = new Set(['clientSetting', 'unreadMentionsCount', 'unreadDirectMessagesCount'])

/** If any other root field of the query is missing, nothing can be drawn. Fields further down may be missing. */
const lacksRootField = ({ data, errors }: GraphQLResponseBody): boolean =>
  (errors ?? []).some(({ path }) =>
    Object.entries(data!).some(
      ([field, value]) =>
        value === null && (path?.[0] ?? field) === field && !(data!.me && DISPENSABLE_FIELDS.has(field)),
    ),
  )

const readNoSession = async () => ({ sessionToken: '' })

/** How often to send a query that mutations keep overtaking. Even people who never stop writing get a page then. */
const MAX_TRIES = 5

/**
 * The network function of one environment: how each of its operations is sent. `hasEnded` says whether its session is
 * over.
 */
export const fetchGraphQL =
  (endpoint: ApiEndpoint, responseCache: ResponseCache, hasEnded: () => boolean): FetchFunction =>
  (operation, variables, { force, metadata = {} }, uploadables) => {
    const {
      disableMutationInvalidation,
      pushedFields = [],
      isPrefetch,
      isShared = false,
      httpOptions,
    }: OperationMetadata = metadata
    const { name, text } = operation
    const isQuery = operation.operationKind === 'query'
    const address = ApiEndpoints.get(endpoint)

    const retryLater = () => void awaitBackend(getPing(address))

    const sendOnce = async (triesLeft: number): Promise<GraphQLResponse> => {
      const { clearings, mutations } = responseCache
      const networkRecoveries = countNetworkRecoveries()
      // An early answer predates this environment, and so anything that has emptied its cache.
      const readSession = endpoint === 'graphql' ? storedSession.read : readNoSession
      const early = isQuery && !clearings && takeEarlyAnswer(text!, variables, readSession)
      const sendNow = () => post(address, operation, variables, uploadables, httpOptions)
      const answer = early ? early.then((body) => body || sendNow()) : sendNow()
      const [body, changes] = await responseCache.collectPushesUntil(
        answer,
        isQuery ? text! : pushedFields.join(),
      )
      if (!isQuery && !disableMutationInvalidation) responseCache.clearForMutation()
      if (body?.data && !lacksRootField(body)) {
        repairResponse(body.data)
        // The response may predate the change, and would undo on screen what somebody has just done.
        const isOvertaken = isQuery && mutations !== responseCache.mutations
        if (isOvertaken && triesLeft > 1 && !hasEnded()) return sendOnce(triesLeft - 1)
        const hasGap =
          isQuery &&
          body.errors?.length &&
          getFailureKind(new GraphQLFailure(name, { source: body })) === 'outOfReach'
        if (hasGap) {
          body.extensions = { networkRecoveries }
          retryLater()
        }
        if (changes.length) body.extensions = { ...body.extensions, changes }
        const isFresh = clearings === responseCache.clearings
        if (isQuery && isFresh) responseCache.set(text!, variables, body as GraphQLResponse)
        return body as GraphQLResponse
      }
      if (body) throw new GraphQLFailure(name, { source: body })
      const emptiness = new Error(`Error: Empty response from GQL for query: ${name}`)
      logError('graphql fetchQuery', 'fetchQuery', 'graphql-env', emptiness)
      throw new GraphQLFailure(name, { isReported: true }, emptiness)
    }

    const send = async () => {
      const networkRecoveries = countNetworkRecoveries()
      try {
        return await sendOnce(MAX_TRIES)
      } catch (failure) {
        if (getFailureKind(failure) === 'outOfReach') {
          Object.assign(failure as GraphQLFailure, { networkRecoveries })
          retryLater()
        }
        throw failure
      }
    }

    if (!isQuery || force || httpOptions) return send()
    const request = text + JSON.stringify(variables)
    if (isPrefetch) {
      const known = responseCache.get(text!, variables) ?? responseCache.findPending(request, true)
      return known ?? responseCache.keepPending(request, send())
    }
    const pending = responseCache.findPending(request, isShared)
    const sendNow = () => (isShared ? responseCache.keepPending(request, send()) : send())
    // What is here already is returned without a promise, so that the page can be drawn with it at once.
    const early = !responseCache.clearings && takeArrivedAnswer(endpoint, text!, variables)
    if (early) responseCache.set(text!, variables, early)
    return early || responseCache.get(text!, variables) || pending?.catch(sendNow) || sendNow()
  }
