import close from 'ionicons/svg/close-circle.svg?raw'
import searchIcon from 'ionicons/svg/search.svg?raw'
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpinner } from '@/ui/text/UISpinner'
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
  const input = useRef<HTMLIonInputElement>(null)
  const clear = () => {
    search.changeText('')
    input.current?.setFocus()
  }
  const cancel = () => {
    search.changeText('')
    setIsSearching(false)
  }

  const renderEnd = () => {
    if (search.isFetching) return <UISpinner size={24} color="dark" />
    if (!search.text) return <UIIcon icon={searchIcon} size={22} color="medium" />
    return (
      <UIIconButton
        icon={close}
        size={22}
        color="medium"
        aria-label={t('CLEAR')}
        dataTestId={TestIds.ShareExperienceClearSearchBtnId}
        onClick={clear}
      />
    )
  }
  return (
    <div className={styles.search} data-test-id={TestIds.ShareExperienceDmSearchBoxContainerId}>
      <UITextInput
        placeholder={t('SEARCH')}
        value={search.text}
        maxlength={200}
        inputRef={input}
        dataTestId={TestIds.ShareExperienceSearchTextInputId}
        onionFocus={() => setIsSearching(true)}
        onionInput={({ detail }) => search.changeText(detail.value ?? '')}
        endAdornment={<div className={styles.end}>{renderEnd()}</div>}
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
