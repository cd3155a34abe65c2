import { sumBy } from 'es-toolkit'
import { type GraphQLResponse, QueryResponseCache, type Variables } from 'relay-runtime'

/** The responses of one environment that still count as fresh, and some that are on their way. */
export class ResponseCache extends QueryResponseCache {
  /** How often the cache was emptied. A response to an earlier request is outdated and must not be stored. */
  clearings = 0
  /** How many answered mutations may have changed what queries read. */
  mutations = 0
  /** How often pushes have changed each field, by field name. */
  private readonly pushes = new Map<string, number>()
  /** For each request on its way: what pushes have changed since, and a text that names the fields it asks for. */
  private readonly changesSinceRequest = new Map<(() => void)[], string>()
  private readonly pending = new Map<string, Promise<GraphQLResponse>>()

  /** A push makes earlier responses with its fields outdated, so the number of such pushes is part of the key. */
  private getKey(query: string): string {
    const pushes = sumBy([...this.pushes], ([field, count]) => (query.includes(field) ? count : 0))
    return `${query}#${pushes}`
  }

  override get(query: string, variables: Variables): GraphQLResponse | null {
    return super.get(this.getKey(query), variables)
  }

  override set(query: string, variables: Variables, response: GraphQLResponse): void {
    super.set(this.getKey(query), variables, response)
  }

  override clear(): void {
    super.clear()
    this.clearings++
    this.pending.clear()
  }

  clearForMutation(): void {
    this.mutations++
    this.clear()
  }

  /** `apply` makes the change, and can be called again. */
  recordPush(fields: readonly string[], apply: () => void): void {
    for (const field of fields) this.pushes.set(field, (this.pushes.get(field) ?? 0) + 1)
    for (const [changes, text] of this.changesSinceRequest)
      if (fields.some((field) => text.includes(field))) changes.push(apply)
  }

  /** Resolves to the answer, and to what pushes have changed until then in the fields in `text`, such as a query. */
  async collectPushesUntil<Answer>(
    answer: Promise<Answer>,
    text: string,
  ): Promise<[Answer, readonly (() => void)[]]> {
    const changes: (() => void)[] = []
    this.changesSinceRequest.set(changes, text)
    try {
      return [await answer, changes]
    } finally {
      this.changesSinceRequest.delete(changes)
    }
  }

  /** Keeps a response on its way for others that send the same request. */
  keepPending(request: string, response: Promise<GraphQLResponse>): Promise<GraphQLResponse> {
    this.pending.set(request, response)
    const forget = () => this.pending.delete(request)
    response.then(forget, forget)
    return response
  }

  /** With `isShared`, it stays there for the next caller. */
  findPending(request: string, isShared: boolean): Promise<GraphQLResponse> | undefined {
    const response = this.pending.get(request)
    if (!isShared) this.pending.delete(request)
    return response
  }
}
