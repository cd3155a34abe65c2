import type { Accounts } from '../accounts'
import { createNewcomer, type Person } from '../people'

/** Finds the account of a person whom a provider knows, or creates one. */
export function findPlayer({ people }: Accounts, id: string): Person {
  const known = people.find((person) => person.id === id)
  if (known) return known
  const newcomer = createNewcomer(id, id, 'Has just signed up')
  people.push(newcomer)
  return newcomer
}
