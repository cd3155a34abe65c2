import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { SearchField } from '@/ui/inputs/SearchField'
import { UITooltip } from '@/ui/popper/UITooltip'
import styles from './AttendeeSearch.module.css'
import type { NameFilter } from './useNameFilter'

/** The search field above the lists of guests. */
export function AttendeeSearch({ search }: { search: NameFilter }) {
  const { t } = useTranslation()
  const [box, setBox] = useState<HTMLElement | null>(null)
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
        <SearchField value={search.searchStr} onChange={search.changeSearch} onClear={search.clear} />
      </UITooltip>
    </div>
  )
}
