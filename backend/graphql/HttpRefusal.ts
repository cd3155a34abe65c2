/** Ends a request with an HTTP status before any operation runs. */
export class HttpRefusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    /** Sent as JSON. */
    readonly body: unknown = { errors: [{ message }] },
  ) {
    super(message)
  }
}
