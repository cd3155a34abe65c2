import { type ComponentProps, useState } from 'react'
import type { Search } from '@/core/graphql/useSearch'
import { SearchField } from './SearchField'

interface Props extends Omit<ComponentProps<typeof SearchField>, 'value' | 'onChange' | 'isSearching'> {
  search: Search<unknown>
}

/** The field in which somebody types what to search for. */
export function UISearchInput({ search, ...field }: Props) {
  const [text, setText] = useState('')
  return (
    <SearchField
      {...field}
      value={text}
      isSearching={text.trim() !== search.searchedText}
      onChange={(text) => {
        setText(text)
        search.changeText(text)
      }}
    />
  )
}
