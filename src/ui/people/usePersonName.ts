import { useCallback } from 'react'
import { type Person, usePeople } from './PeopleContext'

/** Returns the function that names a person. Every screen uses it, so that all show the same name. */
export function usePersonName(): (person: Person) => string {
  const { getNames } = usePeople()
  return useCallback((person) => getNames(person)[0] ?? '', [getNames])
}
