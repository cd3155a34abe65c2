import { type ComponentProps, useState } from 'react'
import type { Search } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ScreenReaderText } from '../text/ScreenReaderText'
import { SearchField } from './SearchField'

interface Props extends Omit<ComponentProps<typeof SearchField>, 'value' | 'onChange' | 'isSearching'> {
  search: Search<unknown>
}

/** The field in which somebody types what to search for. Its owner says when nothing was found. */
export function UISearchInput({ search, ...field }: Props) {
  const { t } = useTranslation()
  const [text, setText] = useState('')
  const { length: count } = search.found
  return (
    <>
      <SearchField
        {...field}
        value={text}
        isSearching={text.trim() !== search.searchedText}
        onChange={(text) => {
          setText(text)
          search.changeText(text)
        }}
      />
      <ScreenReaderText aria-live="polite">
        {count > 0 && t('SEARCH_RESULT_COUNT', { count })}
      </ScreenReaderText>
    </>
  )
}
