import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { AppIconBadge_query$key } from '@/__generated__/AppIconBadge_query.graphql'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { logError } from '@/core/reporting/logError'

/**
 * Keeps the number on the phone's home screen in line with the marks on the tab bar, on whichever device things were
 * read. Nothing else sets it while somebody is signed in, so a late answer can't bring back an old number.
 */
export function AppIconBadge(props: { query: AppIconBadge_query$key }) {
  const { unreadMentionsCount, unreadDirectMessagesCount } = useFragmentData(
    graphql`
      fragment AppIconBadge_query on Query {
        unreadMentionsCount
        unreadDirectMessagesCount
      }
    `,
    props.query,
  )
  const count = (unreadMentionsCount ?? 0) + (unreadDirectMessagesCount ?? 0)
  const isAppActive = useIsAppActive()
  // While the app was away, a notification may have set another number.
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each return
  useEffect(() => {
    QuillmarPushNotifications.setBadgeCount({ count }).catch((error) =>
      logError('setBadgeCount', 'useEffect', 'AppIconBadge', error),
    )
  }, [count, isAppActive])
  return null
}
