import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Person } from './people'

/** The caller, for fields that answer only to somebody. */
export function signedIn({ caller }: Context): Person {
  if (!caller) throw new Refusal('Nobody is signed in')
  return caller
}
