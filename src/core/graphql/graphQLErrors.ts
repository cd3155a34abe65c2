/** One error as the backend sends it. */
export interface GraphQLError {
  readonly message: string
  /** The path to the field that failed, starting at the operation's root field. */
  readonly path?: readonly (string | number)[] | null
  readonly extensions?: {
    /** The message is written for people and may be shown to them. */
    readonly display?: boolean | null
    /** One of `GraphQLErrorCode`; 0 for an error of our own. */
    readonly code?: number | null
    /** What a validation found, each as one of `GraphQLErrorCode`. */
    readonly subCodes?: readonly number[] | null
  } | null
}

export const SORRY_SOMETHING_WENT_WRONG = 'Sorry, something went wrong.'

export const DEFAULT_DISPLAY_ERROR: GraphQLError = {
  message: SORRY_SOMETHING_WENT_WRONG,
  extensions: { display: true, code: 0 },
}

/** For a mutation that did not succeed and gave no reason. */
export const REFUSAL_WITHOUT_REASON: GraphQLError = { ...DEFAULT_DISPLAY_ERROR }

/** The body of the response to an operation. */
export interface GraphQLResponseBody {
  data?: Record<string, unknown> | null
  errors?: readonly GraphQLError[] | null
  /** Our own notes on an answer. */
  extensions?: {
    /** If the backend failed to load a part: how often the network had come back before the request. */
    networkRecoveries?: number
    /** What pushes have changed since the query was sent. The answer may predate them. */
    changes?: readonly (() => void)[]
  }
}

/** Where a failed operation says why. */
export interface FailedOperation {
  /** A response that came without data. */
  source?: GraphQLResponseBody
  /** The body of an HTTP error. */
  data?: unknown
}

export const getDisplayMessage = (error: GraphQLError | undefined): string =>
  error?.extensions?.display ? error.message : SORRY_SOMETHING_WENT_WRONG

/** Why an operation failed, as the backend told it. */
export const getFirstError = (failure: unknown): GraphQLError | undefined => {
  const { source, data }: FailedOperation = Object(failure)
  return source?.errors?.[0] ?? (data as GraphQLResponseBody | undefined)?.errors?.[0]
}
