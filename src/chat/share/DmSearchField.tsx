import { useTranslation } from '@/core/i18n/useTranslation'
import { SearchField } from '@/ui/inputs/SearchField'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import styles from './DmSearchField.module.css'
import type { useDmSearch } from './useDmSearch'

interface Props {
  search: ReturnType<typeof useDmSearch>
  isSearching: boolean
  setIsSearching: (isSearching: boolean) => void
}

/** Whoever goes to the field searches until they cancel it. */
export function DmSearchField({ search, isSearching, setIsSearching }: Props) {
  const { t } = useTranslation()
  const cancel = () => {
    search.changeText('')
    setIsSearching(false)
  }
  return (
    <div className={styles.search} data-test-id={TestIds.ShareExperienceDmSearchBoxContainerId}>
      <SearchField
        value={search.text}
        onChange={search.changeText}
        isSearching={search.isFetching}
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
