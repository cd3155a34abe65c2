import { FAMILIES } from './names'
import { createOrdinaryPerson, type Person } from './people'

const FIRST_NAMES = FAMILIES.flatMap(([, , women, men]) => `${women} ${men}`.split(' '))

let multitude: Person[] | undefined

/** About 3,000 more people for the largest groups. They are the same in every backend, and nothing changes them. */
export function getMultitude(): readonly Person[] {
  multitude ??= FAMILIES.slice(0, 20).flatMap(([surname]) =>
    // Within its own family, a first name belongs to somebody in the crowd.
    FIRST_NAMES.filter((first) => !isOfFamily(first, surname)).map((first) => {
      const id = `${first}-${surname}`.toLowerCase()
      return createOrdinaryPerson(id, `${first} ${surname}`, 'Part of the multitude')
    }),
  )
  return multitude
}

const isOfFamily = (first: string, surname: string): boolean =>
  FAMILIES.some(([name, , women, men]) => name === surname && `${women} ${men}`.split(' ').includes(first))
