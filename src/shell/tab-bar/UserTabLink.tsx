import { memo } from 'react'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { UILink } from '@/ui/links/UILink'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { TestIds } from '@/ui/test-ids'
import styles from './TabLink.module.css'

interface Props {
  avatarUrl: string | null | undefined
  displayName: string
  href: string
  isSelected: boolean
}

/** Leads to the person's own page. */
export const UserTabLink = memo(({ avatarUrl, displayName, href, isSelected }: Props) => (
  <UILink
    href={href}
    className={styles.link}
    aria-label={displayName}
    aria-current={isSelected ? 'page' : undefined}
    data-test-id={TestIds.MyProfileTabId}
    onClick={() => entryPointTracker.addEntryPoint(EntryPoint.FAB_BAR)}
  >
    <UIAvatar avatarUrl={avatarUrl} name={displayName} allowRandomBgColor className={styles.avatar} />
  </UILink>
))
