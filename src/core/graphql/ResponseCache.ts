import { type GraphQLResponse, QueryResponseCache } from 'relay-runtime'

/** Answers of one environment: those that still count as fresh, and those that are on their way. */
export class ResponseCache extends QueryResponseCache {
  /**
   * By their questions. Clearing begins a new record: what was asked earlier still reaches who has asked, and nobody
   * else.
   */
  running = new Map<string, Promise<GraphQLResponse>>()

  override clear(): void {
    super.clear()
    this.running = new Map()
  }
}
