import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Person } from './people'

/** Resolves a field of a person that nobody else may read. */
export const selfOnly =
  <Args, Value>(read: (person: Person, args: Args, context: Context) => Value) =>
  (person: Person, args: Args, context: Context): Value => {
    if (person !== context.caller) throw new Refusal('Only the person may read this')
    return read(person, args, context)
  }
