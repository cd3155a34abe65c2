import { useEffect, useState } from 'react'

const QUIET_MS = 500
const MIN_LENGTH = 3

export interface NameFilter {
  /** The text in the search field. */
  searchStr: string
  /** The name that the lists are filtered by. Empty for everybody. */
  filterByName: string
  /** Whether the text is too short for a search. The last filter stays until it is longer. */
  isTooShort: boolean
  changeSearch(text: string): void
  /** Shows everybody again, at once. */
  clear(): void
}

/** Filters a list by name after a short pause in typing. */
export function useNameFilter(): NameFilter {
  const [searchStr, setSearchStr] = useState('')
  const [filterByName, setFilterByName] = useState('')
  const wanted = searchStr.trim()
  const isTooShort = wanted !== '' && wanted.length < MIN_LENGTH

  // biome-ignore lint/correctness/useExhaustiveDependencies: each character restarts the wait, even a blank
  useEffect(() => {
    if (isTooShort) return
    const timer = setTimeout(() => setFilterByName(wanted), QUIET_MS)
    return () => clearTimeout(timer)
  }, [searchStr])

  return {
    searchStr,
    filterByName,
    isTooShort,
    changeSearch: setSearchStr,
    clear() {
      setSearchStr('')
      setFilterByName('')
    },
  }
}
