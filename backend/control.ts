/** What a test or a developer arranges for calls to come, and what has been received. */
export class Control {
  handle<Answer>(_query: string, _request: Request, answer: () => Promise<Answer>): Promise<Answer> {
    return answer()
  }
}
