import { useState } from 'react'
import type { Search } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { SearchField } from '@/ui/inputs/SearchField'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import styles from './DmSearchField.module.css'

interface Props {
  search: Search<unknown>
  isSearching: boolean
  setIsSearching: (isSearching: boolean) => void
}

/** A search begins when the field gets the focus, and lasts until the person taps "Cancel". */
export function DmSearchField({ search, isSearching, setIsSearching }: Props) {
  const { t } = useTranslation()
  const [text, setText] = useState('')
  const changeText = (text: string) => {
    setText(text)
    search.changeText(text)
  }
  const cancel = () => {
    changeText('')
    setIsSearching(false)
  }
  return (
    <div className={styles.search} data-test-id={TestIds.ShareExperienceDmSearchBoxContainerId}>
      <SearchField
        value={text}
        onChange={changeText}
        isSearching={text.trim() !== search.searchedText}
        dataTestId={TestIds.ShareExperienceSearchTextInputId}
        clearTestId={TestIds.ShareExperienceClearSearchBtnId}
        onionFocus={() => setIsSearching(true)}
      />
      {isSearching && (
        <button
          type="button"
          className={styles.cancel}
          data-test-id={TestIds.ShareExperienceCancelSearchBtnId}
          onClick={cancel}
        >
          <UIText weight="semiBold" color="dark">
            {t('CANCEL')}
          </UIText>
        </button>
      )}
    </div>
  )
}
