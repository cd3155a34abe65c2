import type { Backend } from '../backend/createBackend'
import { nameHunter } from './nameHunter'

export const NAME_OUTSIDE = 'Somebody outside the game'

/** Makes everybody play Grimhollow under their usual name, and gives them another one outside the game. */
export function nameHunters(backend: Backend): void {
  const { people, crowd } = backend.data.accounts
  for (const person of [...people, ...crowd]) {
    nameHunter(backend, person.id, person.displayName)
    person.displayName = NAME_OUTSIDE
  }
}
