import { useEffect, useState } from 'react'

const QUIET_MS = 500
const MIN_LENGTH = 3

export interface NameFilter {
  /** What stands in the field. */
  searchStr: string
  /** What people are looked for by; empty for everybody. */
  filterByName: string
  /** Too short to look for anybody. The earlier filter stays meanwhile. */
  isTooShort: boolean
  changeSearch(text: string): void
  /** Shows everybody again, at once. */
  clear(): void
}

/** Looks for a name when nobody has typed for a moment. */
export function useNameFilter(): NameFilter {
  const [searchStr, setSearchStr] = useState('')
  const [filterByName, setFilterByName] = useState('')
  const wanted = searchStr.trim()
  const isTooShort = wanted !== '' && wanted.length < MIN_LENGTH

  // biome-ignore lint/correctness/useExhaustiveDependencies: each letter begins the wait anew, also a blank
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
