interface WithMessage {
  message: string
}

const hasMessage = (error: unknown): error is WithMessage & Record<string, unknown> =>
  typeof error === 'object' &&
  error !== null &&
  'message' in error &&
  typeof error.message === 'string' &&
  error.message !== ''

/** An error from the backend's GraphQL engine, which says where in the answer it occurred. */
export const isGraphQLErrorWithPath = (error: unknown): error is WithMessage & { path: string[] } =>
  hasMessage(error) && Array.isArray(error.path) && error.path.every((step) => typeof step === 'string')

interface Displayable extends WithMessage {
  extensions: { display: boolean; code: number }
}

/** An error from the backend's own code. It has a code, and says whether users may read its message. */
export function isDisplayableGraphQLError(error: unknown): error is Displayable {
  if (!hasMessage(error)) return false
  const { display, code } = (error as Partial<Displayable>).extensions ?? {}
  return typeof display === 'boolean' && typeof code === 'number'
}
