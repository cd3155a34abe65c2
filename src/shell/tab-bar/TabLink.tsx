import { memo } from 'react'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UILink } from '@/ui/links/UILink'
import type { TabBarTab } from './TAB_BAR_TABS'
import styles from './TabLink.module.css'
import { UnreadDot } from './UnreadDot'

interface Props {
  tab: TabBarTab
  href: string
  isSelected: boolean
  hasUnread: boolean
}

export const TabLink = memo(({ tab, href, isSelected, hasUnread }: Props) => {
  const { t } = useTranslation()
  const Icon = isSelected ? tab.SelectedIcon : tab.Icon
  return (
    <UILink
      href={href}
      className={styles.link}
      aria-current={isSelected ? 'page' : undefined}
      data-test-id={tab.testId}
      onClick={() => entryPointTracker.addEntryPoint(EntryPoint.TAB_BAR)}
    >
      <span className={styles.icon}>
        <Icon title={t(tab.text)} />
        {hasUnread && <UnreadDot label={t('UNREAD')} />}
      </span>
    </UILink>
  )
})
