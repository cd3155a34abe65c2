import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { LiveLocationsMap_userById$key } from '@/__generated__/LiveLocationsMap_userById.graphql'
import type { ViewChannelLiveLocationsMap_channel$key } from '@/__generated__/ViewChannelLiveLocationsMap_channel.graphql'
import { formatNameList } from '@/chat/list/describeConversation'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { usePersonName } from '@/ui/people/usePersonName'
import { FollowedPeople } from './FollowedPeople'
import { getSharingTitle } from './getSharingTitle'
import { OthersSheet } from './OthersSheet'
import { OwnShareSheet } from './OwnShareSheet'
import { StopDmLocationSharingSessionMutation } from './StopDmLocationSharingSessionMutation'
import { TimeRemaining } from './TimeRemaining'

interface Props {
  /** The person who looks at the map. */
  userId: string | undefined
  /** The map opens at this person's place. */
  userById: LiveLocationsMap_userById$key
  channel: ViewChannelLiveLocationsMap_channel$key
  closeMap: () => void
}

/** Follows all who share their location with a conversation. */
export default function ViewChannelLiveLocationsMap({ userId, userById, closeMap, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { members, activeLocationSharingSessions: sessions } = useFragmentData(
    graphql`
      fragment ViewChannelLiveLocationsMap_channel on Channel {
        id
        members {
          id
          username
          displayName
        }
        activeLocationSharingSessions {
          id
          expiresAt
          user {
            id
          }
          ...LiveLocationsMap_locationSharingSessions
        }
      }
    `,
    props.channel,
  )
  const [expiredId, setExpiredId] = useState<string>()
  const own = sessions.find(({ id, user }) => user.id === userId && id !== expiredId)
  const groupName = formatNameList(members.map(usePersonName()))
  return (
    <FollowedPeople userId={userId} userById={userById} locationSharingSessions={sessions}>
      {own ? (
        <OwnShareSheet
          key={own.id}
          shareSessionId={own.id}
          title={getSharingTitle(t, true, groupName)}
          stop={() => StopDmLocationSharingSessionMutation.commit(environment, own.id)}
          mutationName="StopDmLocationSharingSessionMutation"
          onStopped={closeMap}
        >
          <TimeRemaining expiresAt={own.expiresAt} onFinish={() => setExpiredId(own.id)} />
        </OwnShareSheet>
      ) : (
        <OthersSheet hasEnded={sessions.length === 0} />
      )}
    </FollowedPeople>
  )
}
