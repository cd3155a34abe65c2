import { type GraphQLResponse, QueryResponseCache } from 'relay-runtime'

/** The responses of one environment that still count as fresh, and prefetched ones that are on their way. */
export class ResponseCache extends QueryResponseCache {
  /** How often the cache was emptied. A response to a request from before that is outdated, and must not be stored. */
  clearings = 0
  /** How many mutations were answered that may have changed what queries read. */
  mutations = 0
  private readonly prefetched = new Map<string, Promise<GraphQLResponse>>()

  override clear(): void {
    super.clear()
    this.clearings++
    this.prefetched.clear()
  }

  clearForMutation(): void {
    this.mutations++
    this.clear()
  }

  /** Keeps a pending response for the next caller that sends the same request. */
  keepPrefetched(request: string, response: Promise<GraphQLResponse>): Promise<GraphQLResponse> {
    this.prefetched.set(request, response)
    const forget = () => this.prefetched.delete(request)
    response.then(forget, forget)
    return response
  }

  takePrefetched(request: string): Promise<GraphQLResponse> | undefined {
    const response = this.prefetched.get(request)
    this.prefetched.delete(request)
    return response
  }
}
