import { graphql, useRelayEnvironment } from 'react-relay'
import type { ViewChannelLiveLocationsMap_channel$key } from '@/__generated__/ViewChannelLiveLocationsMap_channel.graphql'
import { formatNameList } from '@/chat/list/describeConversation'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { usePersonName } from '@/ui/people/usePersonName'
import { getSharingTitle } from '../getSharingTitle'
import { StopDmLocationSharingSessionMutation } from '../own-shares/StopDmLocationSharingSessionMutation'
import { TimeRemaining } from '../TimeRemaining'
import { type Followed, FollowedPeople } from './FollowedPeople'
import { OwnShareSheet } from './OwnShareSheet'

interface Props extends Followed {
  channel: ViewChannelLiveLocationsMap_channel$key
  closeMap: () => void
}

/** Follows everybody who is sharing their location with a conversation. */
export default function ViewChannelLiveLocationsMap({ closeMap, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { members, activeLocationSharingSessions: sessions } = useFragmentData(
    graphql`
      fragment ViewChannelLiveLocationsMap_channel on Channel {
        id
        members {
          ...personFields @relay(mask: false)
        }
        activeLocationSharingSessions {
          ...FollowedPeople_sessions
        }
      }
    `,
    props.channel,
  )
  const groupName = formatNameList(members.map(usePersonName()))
  return (
    <FollowedPeople
      userId={props.userId}
      userById={props.userById}
      sessions={sessions}
      renderOwnShare={({ id, expiresAt }) => (
        <OwnShareSheet
          shareSessionId={id}
          title={getSharingTitle(t, true, groupName)}
          stop={() => StopDmLocationSharingSessionMutation.commit(environment, id)}
          mutationName="StopDmLocationSharingSessionMutation"
          onStopped={closeMap}
        >
          <TimeRemaining expiresAt={expiresAt} />
        </OwnShareSheet>
      )}
    />
  )
}
