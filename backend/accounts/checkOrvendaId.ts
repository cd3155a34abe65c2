import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import { Refusal } from '../graphql/Refusal'
import { isInappropriate } from '../isInappropriate'
import type { Accounts } from './accounts'
import type { Person } from './people'

/** Refuses an id that breaks the rules, or that somebody else has, regardless of case. */
export function checkOrvendaId({ people, crowd }: Accounts, owner: Person, orvendaId: string): void {
  const refuse = (message: string, code: number) => {
    throw new Refusal(message, { code })
  }
  if (!/^[\p{L}\p{N}]{3,15}$/u.test(orvendaId)) {
    refuse('An id has 3 to 15 letters and numbers', GraphQLErrorCode.ORVENDA_ID_INVALID_1010)
  }
  if (isInappropriate(orvendaId)) {
    refuse('The id is offensive', GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1014)
  }
  const isTheirs = (person: Person) =>
    person !== owner && person.username.toLowerCase() === orvendaId.toLowerCase()
  if ([...people, ...crowd].some(isTheirs)) {
    refuse('Somebody else has this id', GraphQLErrorCode.ORVENDA_ID_UNAVAILABLE)
  }
}
