import { type GraphQLResponse, QueryResponseCache } from 'relay-runtime'

/** Answers of one environment that still count as fresh, and those that were asked ahead and are on their way. */
export class ResponseCache extends QueryResponseCache {
  /** How often it was emptied. What was asked before that is no answer for those who ask now. */
  clearings = 0
  private readonly ahead = new Map<string, Promise<GraphQLResponse>>()

  override clear(): void {
    super.clear()
    this.clearings++
    this.ahead.clear()
  }

  /** Keeps an answer, while it is on its way, for the next who asks the same. */
  keepPrefetched(question: string, answer: Promise<GraphQLResponse>): Promise<GraphQLResponse> {
    this.ahead.set(question, answer)
    const forget = () => this.ahead.delete(question)
    answer.then(forget, forget)
    return answer
  }

  takePrefetched(question: string): Promise<GraphQLResponse> | undefined {
    const answer = this.ahead.get(question)
    this.ahead.delete(question)
    return answer
  }
}
