import { memo, useCallback, useState } from 'react'
import { graphql } from 'react-relay'
import type { CoreNavigationFloatingTabBar_me$key } from '@/__generated__/CoreNavigationFloatingTabBar_me.graphql'
import type { CoreNavigationFloatingTabBar_query$key } from '@/__generated__/CoreNavigationFloatingTabBar_query.graphql'
import { SPOTLIGHT_ID_ATTRIBUTE } from '@/accounts/onboarding/SPOTLIGHT_ID_ATTRIBUTE'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { useRouteHistory } from '@/core/navigation/history/RouteHistoryContext'
import { UserRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { UIPopper } from '@/ui/popper/UIPopper'
import styles from './CoreNavigationFloatingTabBar.module.css'
import { RealityChannelTab } from './RealityChannelTab'
import { TAB_BAR_TABS } from './TAB_BAR_TABS'
import { TabLink } from './TabLink'
import { getMapTabUrl, getTabUrl, isAtMapTab } from './tabUrls'
import { UserTabLink } from './UserTabLink'

const RealityChannelSelector = lazyPart(() => import('./RealityChannelSelector'))

interface Props {
  me: CoreNavigationFloatingTabBar_me$key
  query: CoreNavigationFloatingTabBar_query$key
}

/** The app's main navigation. Its parts re-render only when what they show changes. */
export const CoreNavigationFloatingTabBar = memo((props: Props) => {
  const { avatarUrl, displayName, hasUnreadNotifications } = useFragmentData(
    graphql`
      fragment CoreNavigationFloatingTabBar_me on User {
        avatarUrl
        displayName
        hasUnreadNotifications
      }
    `,
    props.me,
  )
  const { unreadMentionsCount, unreadDirectMessagesCount } = useFragmentData(
    graphql`
      fragment CoreNavigationFloatingTabBar_query on Query {
        unreadMentionsCount
        unreadDirectMessagesCount
      }
    `,
    props.query,
  )
  const { pathname } = useRouter().location
  const { getRouteHistory, getRouteHistoryStartingWith } = useRouteHistory()
  const { selectedRealityChannelId } = useSelectedRealityChannel()

  const isAtMap = isAtMapTab(pathname)
  const lastMapPath = getRouteHistory().find((route) => isAtMapTab(route.pathname))?.pathname

  const [isSelectorOpen, setIsSelectorOpen] = useState(false)
  if (isSelectorOpen && !isAtMap) setIsSelectorOpen(false)
  const openSelector = useCallback(() => {
    // Loads at the same time as the code of the panel around it.
    RealityChannelSelector.preload().catch(() => {})
    setIsSelectorOpen(true)
  }, [])
  const closeSelector = () => setIsSelectorOpen(false)

  const getLink = (root: string) => ({
    href: getTabUrl(pathname, root, getRouteHistoryStartingWith(root)[0]),
    isSelected: pathname.startsWith(root),
  })
  const { notifications, messages, clubs } = TAB_BAR_TABS

  return (
    <UIPopper
      isOpen={isSelectorOpen}
      isModal
      gap={10}
      className={styles.place}
      renderPopperContent={() => <RealityChannelSelector close={closeSelector} />}
      onClickAway={closeSelector}
    >
      <nav className={styles.bar} {...{ [SPOTLIGHT_ID_ATTRIBUTE]: 'spotlight-tab-bar' }}>
        <RealityChannelTab
          href={getMapTabUrl(pathname, selectedRealityChannelId, lastMapPath)}
          isSelected={isAtMap}
          isSelectorOpen={isSelectorOpen}
          openSelector={openSelector}
        />
        <TabLink tab={notifications} {...getLink(notifications.root)} hasUnread={hasUnreadNotifications} />
        <TabLink tab={messages} {...getLink(messages.root)} hasUnread={Boolean(unreadDirectMessagesCount)} />
        <TabLink tab={clubs} {...getLink(clubs.root)} hasUnread={Boolean(unreadMentionsCount)} />
        <UserTabLink avatarUrl={avatarUrl} displayName={displayName ?? ''} {...getLink(UserRoutes.profile)} />
      </nav>
    </UIPopper>
  )
})
