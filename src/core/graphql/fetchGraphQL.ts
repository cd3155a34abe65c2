import type {
  FetchFunction,
  GraphQLResponse,
  RequestParameters,
  UploadableMap,
  Variables,
} from 'relay-runtime'
import { type ApiEndpoint, ApiEndpoints } from '@/core/http/ApiEndpoints'
import { HttpError } from '@/core/http/HttpError'
import { type HttpOptions, httpPost } from '@/core/http/httpClient'
import { isCancelled } from '@/core/http/isCancelled'
import { logError } from '@/core/reporting/logError'
import { GraphQLFailure } from './GraphQLFailure'
import type { GraphQLAnswer } from './graphQLErrors'
import { keepLists } from './keepLists'
import type { ResponseCache } from './ResponseCache'

/** What a caller can ask for one operation, in the `metadata` of its cache settings. */
export interface OperationMetadata {
  /** The response cache survives this mutation, which changes nothing that a query reads. */
  disableMutationInvalidation?: boolean
  /** The answer only completes what is stored: it shortens no list to its first page. */
  keepsLists?: boolean
  /** For the HTTP request, such as the signal that cancels it. */
  httpOptions?: HttpOptions
}

/** Files travel beside the JSON, by the GraphQL multipart request specification. */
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
  { name, text }: RequestParameters,
  variables: Variables,
  uploadables: UploadableMap | null | undefined,
  options: HttpOptions | undefined,
): Promise<GraphQLAnswer | undefined> {
  const operations = { query: text, variables }
  const body = uploadables ? toForm(operations, uploadables) : operations
  try {
    return (await httpPost<GraphQLAnswer | ''>(address, body, {}, options)) || undefined
  } catch (failure) {
    if (isCancelled(failure)) throw failure
    console.error('network error:', failure)
    const { status, data } = failure instanceof HttpError ? failure.response : {}
    throw new GraphQLFailure(name, { status, data }, failure)
  }
}

/** The network function of one environment: how each of its operations is answered. */
export const fetchGraphQL =
  (endpoint: ApiEndpoint, responseCache: ResponseCache): FetchFunction =>
  (operation, variables, { force, metadata = {} }, uploadables) => {
    const { disableMutationInvalidation, keepsLists, httpOptions }: OperationMetadata = metadata
    const { name, text } = operation
    const isQuery = operation.operationKind === 'query'
    const { running } = responseCache

    const ask = async () => {
      const answer = await post(ApiEndpoints.get(endpoint), operation, variables, uploadables, httpOptions)
      if (!isQuery && !disableMutationInvalidation) responseCache.clear()
      if (answer?.data) {
        const isFresh = running === responseCache.running
        if (isQuery && isFresh) responseCache.set(text!, variables, answer as GraphQLResponse)
        return answer as GraphQLResponse
      }
      if (answer) throw new GraphQLFailure(name, { source: answer })
      const emptiness = new Error(`Error: Empty response from GQL for query: ${name}`)
      logError('graphql fetchQuery', 'fetchQuery', 'graphql-env', emptiness)
      throw new GraphQLFailure(name, { isReported: true }, emptiness)
    }

    /** Who asks the same while an answer is on its way gets that one. */
    const share = () => {
      const question = text + JSON.stringify(variables)
      const answer = running.get(question) ?? ask().finally(() => running.delete(question))
      running.set(question, answer)
      return answer
    }

    // Answered without a promise, a page that was open a moment ago is drawn at once.
    if (isQuery && !force && !httpOptions) return responseCache.get(text!, variables) || share()
    const answer = ask()
    return keepsLists ? keepLists(answer) : answer
  }
