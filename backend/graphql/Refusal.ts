import { GraphQLError } from 'graphql'

interface Reason {
  /** Clients use the code to decide what to show and what to do next. */
  code?: number
  subCodes?: number[]
  /** Whether clients may show the message as it is. */
  display?: boolean
}

/**
 * The error that a resolver throws to refuse something. A mutation whose payload has a field `errors` returns it there;
 * all others fail as a whole.
 */
export class Refusal extends GraphQLError {
  constructor(message: string, { display = false, ...codes }: Reason = {}) {
    super(message, { extensions: { display, ...codes } })
  }
}
