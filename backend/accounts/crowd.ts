import { FAMILIES } from './names'
import { createOrdinaryPerson, type Person } from './people'

/** Women come first in one family, men in the next. */
const MEMBERS = FAMILIES.map(([, , women, men], index) =>
  (index % 2 ? `${men} ${women}` : `${women} ${men}`).split(' '),
)

/** Players whose accounts nobody has claimed yet. The backend marks their usernames. */
const UNCLAIMED = ['magnus-larsen']

/**
 * People who never sign in: they fill meetups, clubs and comment threads. No two neighbours belong to the same family.
 */
export const createCrowd = (): Person[] =>
  [0, 1, 2].flatMap((round) =>
    FAMILIES.map(([surname], index) => {
      const name = `${MEMBERS[index]![round]} ${surname}`
      const person = createOrdinaryPerson(name.toLowerCase().replace(' ', '-'), name, 'Part of the crowd')
      return UNCLAIMED.includes(person.id) ? { ...person, username: `${person.id}||unclaimed` } : person
    }),
  )
