import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIClickable } from '@/ui/menus/UIClickable'
import { SectionTitle } from '@/ui/pages/SectionTitle'
import { TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import styles from './ActivitySectionHeader.module.css'

interface Props {
  title: string
  /** Opens the whole list. */
  onClickViewAll?: () => void
  /** Replaces the button that opens the whole list. */
  end?: ReactNode
}

/** A section's title, with a button that opens the whole list. */
export function ActivitySectionHeader({ title, onClickViewAll, end }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.header} data-test-id={`${title}_SectionHeader`}>
      <SectionTitle>{title}</SectionTitle>
      {end ??
        (onClickViewAll && (
          <UIClickable dataTestListId={TestListIds.ViewBtnId} onClick={onClickViewAll}>
            <UIText variant="h4" weight="medium">
              {t('VIEW_ALL')}
            </UIText>
          </UIClickable>
        ))}
    </div>
  )
}
