import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Person } from '@/ui/people/PeopleContext'
import { fetchCharacter } from './fetchCharacter'

/**
 * The characters that the game has drawn of these people. Call `load` whenever they come into view: it asks until there
 * is a picture.
 */
export function useCharacters(people: readonly Person[]) {
  const environment = useRelayEnvironment()
  const [characters, setCharacters] = useState<readonly string[]>([])
  const load = async () => {
    if (characters.length) return
    const answers = await Promise.all(people.map((person) => fetchCharacter(environment, person)))
    setCharacters(answers.filter(Boolean))
  }
  return { characters, load }
}
