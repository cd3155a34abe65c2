import { useState } from 'react'
import { graphql } from 'react-relay'
import type { LiveShare_session$key } from '@/__generated__/LiveShare_session.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { useRunningShares } from '@/location/sharing/useRunningShares'
import { useDialog } from '@/ui/dialogs/useDialog'
import { MapPane } from '@/ui/pages/MapPane'
import { usePersonName } from '@/ui/people/usePersonName'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useChat } from '../../core/ChatContext'
import { LocationSharePlaceholder } from './LocationSharePlaceholder'
import { UserChannelLocationsFetcher } from './UserChannelLocationsFetcher'
import { UserClubLocationsFetcher } from './UserClubLocationsFetcher'

const LiveLocationCard = lazyPart(
  () => import('@/location/sharing/LiveLocationCard'),
  LocationSharePlaceholder,
)

const REFRESH_MS = 15 * TimeMs.SECOND

interface Props {
  session: LiveShare_session$key
  /** Loads the share again. */
  refresh: () => Promise<unknown>
}

/**
 * The card of a shared location, which leads to a map of everybody who shares theirs there. While the card is in view,
 * it checks whether the sharing has ended.
 */
export function LiveShare({ refresh, ...props }: Props) {
  const session = useFragmentData(
    graphql`
      fragment LiveShare_session on LocationSharingSession {
        id
        isStopped
        expiresAt
        user {
          ...personFields @relay(mask: false)
        }
        location {
          latitude
          longitude
        }
        channel {
          id
        }
        club {
          id
        }
      }
    `,
    props.session,
  )
  const { user, location, channel, club } = session
  const isOwn = user.id === useChat().user?.id
  const getName = usePersonName()
  // Anything but "ended" would tell people that they are blocked.
  const hasBlockedMe = useBlockedUsers().hasUserBlockedMe(user.id)
  const isLive = useRunningShares([session]).length > 0 && !hasBlockedMe
  const [isInView, setIsInView] = useState(false)
  const map = useDialog((_, controls) => (
    <MapPane {...controls}>
      {club ? (
        <UserClubLocationsFetcher userId={user.id} clubId={club.id} closeMap={controls.close} />
      ) : (
        <UserChannelLocationsFetcher
          userId={user.id}
          channelId={channel?.id ?? ''}
          closeMap={controls.close}
        />
      )}
    </MapPane>
  ))
  return (
    <IntersectionViewportObserver
      onElementEnter={() => setIsInView(true)}
      onElementLeave={() => setIsInView(false)}
    >
      {isLive && isInView && (
        // A failure doesn't matter, as the next request follows soon.
        <Poller intervalTimeMs={REFRESH_MS} pollingFn={() => refresh().catch(() => {})} />
      )}
      <LiveLocationCard
        username={getName(user)}
        isLive={isLive}
        isVisible={isOwn || Boolean(location)}
        onClickShowLiveLocations={() => map.open()}
      />
      {map.dialog}
    </IntersectionViewportObserver>
  )
}
