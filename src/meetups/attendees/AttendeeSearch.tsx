import closeCircle from 'ionicons/svg/close-circle.svg?raw'
import searchIcon from 'ionicons/svg/search.svg?raw'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UITooltip } from '@/ui/popper/UITooltip'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './AttendeeSearch.module.css'
import type { NameFilter } from './useNameFilter'

/** The field above the lists of people. */
export function AttendeeSearch({ search }: { search: NameFilter }) {
  const { t } = useTranslation()
  const input = useRef<HTMLIonInputElement>(null)
  const [box, setBox] = useState<HTMLElement | null>(null)
  const clear = () => {
    search.clear()
    input.current?.setFocus()
  }
  return (
    <div ref={setBox} className={styles.search}>
      <UITooltip
        isOpen={search.isTooShort}
        tooltipContent={t('FIND_FRIENDS_3_CHARS_TOOLTIP')}
        backgroundColor="dark"
        placement="bottom"
        container={box}
        className={styles.field}
      >
        <UITextInput
          placeholder={t('SEARCH')}
          value={search.searchStr}
          maxlength={200}
          inputRef={input}
          onionInput={({ detail }) => search.changeSearch(detail.value ?? '')}
          endAdornment={
            <div className={styles.end}>
              {search.searchStr ? (
                <UIIconButton
                  icon={closeCircle}
                  size={22}
                  color="medium"
                  aria-label={t('CLEAR')}
                  onClick={clear}
                />
              ) : (
                <UIIcon icon={searchIcon} size={22} color="medium" />
              )}
            </div>
          }
        />
      </UITooltip>
    </div>
  )
}
