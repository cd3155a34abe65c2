import { useState } from 'react'

/** What somebody has typed, and what they have last searched for. */
export function useSearchForm() {
  const [text, setText] = useState('')
  const [{ searchStr, number }, setSearch] = useState({ searchStr: '', number: 0 })
  const search = (text: string) => setSearch({ searchStr: text.trim(), number: number + 1 })
  return {
    text,
    setText,
    /** Without surrounding spaces. Empty before the first search, and after the field was cleared. */
    searchStr,
    /** A new number for each search, to use as a key: searching for the same text again is another attempt. */
    number,
    search: () => search(text),
    clear() {
      setText('')
      search('')
    },
  }
}
