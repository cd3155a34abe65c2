import type { Accounts } from '../accounts'
import { createNewcomer, type Person } from '../people'

/** The account of somebody whom a provider knows. Who has none gets one. */
export function findPlayer({ people }: Accounts, id: string): Person {
  const known = people.find((person) => person.id === id)
  if (known) return known
  const newcomer = createNewcomer(id, 'New Player', 'Has just signed up')
  people.push(newcomer)
  return newcomer
}
