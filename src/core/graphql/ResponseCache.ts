import { type GraphQLResponse, QueryResponseCache } from 'relay-runtime'

/** The responses of one environment that still count as fresh, and prefetched ones that are on their way. */
export class ResponseCache extends QueryResponseCache {
  /** How often it was emptied. The response to an earlier request is none for those who ask now. */
  clearings = 0
  /** How many mutations that queries may read something of have been answered. */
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

  /** Keeps a response, while it is on its way, for the next who sends the same request. */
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
