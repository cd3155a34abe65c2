export interface HttpResponse {
  status: number
  headers: Record<string, string>
  /** The parsed body. */
  data: unknown
}

/** A refused request. It ends up in the console and in error reports, so of the request it keeps only the path. */
export class HttpError extends Error {
  override readonly name = 'HttpError'
  readonly path: string

  constructor(
    address: string,
    readonly response: HttpResponse,
  ) {
    const { pathname } = new URL(address)
    super(`${pathname} answered ${response.status}`)
    this.path = pathname
  }
}
