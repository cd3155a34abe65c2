import type { Backend } from '../backend/createBackend'
import { nameHunter } from './nameHunter'

export const NAME_OUTSIDE = 'Somebody outside the game'

/** Has everybody play Grimhollow under their usual name. Only outside the game they are called something else. */
export function nameHunters(backend: Backend): void {
  const { people, crowd } = backend.data.accounts
  for (const person of [...people, ...crowd]) {
    nameHunter(backend, person.id, person.displayName)
    person.displayName = NAME_OUTSIDE
  }
}
