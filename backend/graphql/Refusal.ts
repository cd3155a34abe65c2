import { GraphQLError } from 'graphql'

interface Reason {
  /** Clients choose their words and next step by it. */
  code?: number
  subCodes?: number[]
  /** Whether clients may show the message as it is. */
  display?: boolean
}

/**
 * What a resolver throws to say no. A mutation whose payload has a field `errors` answers with it there; all
 * others fail as a whole.
 */
export class Refusal extends GraphQLError {
  constructor(message: string, { display = false, ...codes }: Reason = {}) {
    super(message, { extensions: { display, ...codes } })
  }
}
