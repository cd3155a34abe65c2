import { useCallback } from 'react'
import { type Person, usePeople } from './PeopleContext'

/** Says how a person is called. Every screen asks here, so that all use the same name. */
export function usePersonName(): (person: Person) => string {
  const { getNames } = usePeople()
  return useCallback((person) => getNames(person)[0] ?? '', [getNames])
}
