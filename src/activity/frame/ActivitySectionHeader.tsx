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
  /** Stands in place of the way to the whole list. */
  end?: ReactNode
}

/** What a section is about. */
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
