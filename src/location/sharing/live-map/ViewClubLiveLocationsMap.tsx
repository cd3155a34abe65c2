import { graphql, useRelayEnvironment } from 'react-relay'
import type { ViewClubLiveLocationsMap_club$key } from '@/__generated__/ViewClubLiveLocationsMap_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { UIText } from '@/ui/text/UIText'
import { StopLocationSharingSessionMutation } from '../own-shares/StopLocationSharingSessionMutation'
import { type Followed, FollowedPeople } from './FollowedPeople'
import { OwnShareSheet } from './OwnShareSheet'

interface Props extends Followed {
  club: ViewClubLiveLocationsMap_club$key
  closeMap: () => void
}

/** Follows everybody who is sharing their location with a group. */
export default function ViewClubLiveLocationsMap({ closeMap, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { activeLocationSharingSessions: sessions } = useFragmentData(
    graphql`
      fragment ViewClubLiveLocationsMap_club on Club {
        id
        activeLocationSharingSessions {
          ...FollowedPeople_sessions
        }
      }
    `,
    props.club,
  )
  const stop = (sessionId: string) =>
    StopLocationSharingSessionMutation.commit(environment, { sessionId, requestEventOnResponse: false })
  return (
    <FollowedPeople
      userId={props.userId}
      userById={props.userById}
      sessions={sessions}
      renderOwnShare={({ id, expiresAt }) => (
        <OwnShareSheet
          shareSessionId={id}
          title={t('SHARE_YOUR_LIVE_LOCATION_WITH_THE_COMMUNITY')}
          stop={() => stop(id)}
          mutationName="StopLocationSharingSessionMutation"
          onStopped={closeMap}
        >
          <UIText color="medium">
            {t('ENDS_AT', { time: formatDateTime(toDeviceTime(expiresAt), 'time') })}
          </UIText>
        </OwnShareSheet>
      )}
    />
  )
}
