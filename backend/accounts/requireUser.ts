import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Person } from './people'

/** Returns the caller, and throws if nobody is signed in. */
export function requireUser({ caller }: Context): Person {
  if (!caller) throw new Refusal('Nobody is signed in')
  return caller
}
