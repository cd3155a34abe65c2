import { createOrdinaryPerson, type Person } from './people'

const FIRST_NAMES = 'Amina Ben Chiara Diego Elif Finn Grace Hugo Ines Jonas Keiko Liam Maya Nils Olga'.split(
  ' ',
)
const LAST_NAMES = 'Adeyemi Berg Costa Dvorak Eriksen Fischer Garcia Hoang Ito Jansen'.split(' ')

/** People who never sign in: they fill meetups, clubs and comment threads. */
export const createCrowd = (): Person[] =>
  LAST_NAMES.flatMap((lastName) =>
    FIRST_NAMES.map((firstName) =>
      createOrdinaryPerson(
        `${firstName}-${lastName}`.toLowerCase(),
        `${firstName} ${lastName}`,
        'Part of the crowd',
      ),
    ),
  )
