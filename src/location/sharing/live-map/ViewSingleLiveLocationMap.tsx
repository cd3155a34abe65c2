import { graphql, useRelayEnvironment } from 'react-relay'
import type { ViewSingleLiveLocationMap_locationSharingSession$key } from '@/__generated__/ViewSingleLiveLocationMap_locationSharingSession.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { StopDmLocationSharingSessionMutation } from '../own-shares/StopDmLocationSharingSessionMutation'
import { TimeRemaining } from '../TimeRemaining'
import { FollowedPeople } from './FollowedPeople'
import { OwnShareSheet } from './OwnShareSheet'

interface Props {
  /** The person who looks at the map. */
  userId: string | undefined
  locationSharingSession: ViewSingleLiveLocationMap_locationSharingSession$key
  /** Shows nobody any more, whatever the backend says. */
  hasEnded?: boolean
  closeMap: () => void
}

/** Follows one person on a map. */
export default function ViewSingleLiveLocationMap({ userId, hasEnded, closeMap, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const session = useFragmentData(
    graphql`
      fragment ViewSingleLiveLocationMap_locationSharingSession on LocationSharingSession {
        user {
          ...LiveLocationsMap_userById
        }
        ...FollowedPeople_sessions
      }
    `,
    props.locationSharingSession,
  )
  return (
    <FollowedPeople
      userId={userId}
      userById={session.user}
      sessions={hasEnded ? [] : [session]}
      renderOwnShare={({ id, expiresAt }) => (
        <OwnShareSheet
          shareSessionId={id}
          title={t('YOURE_SHARING_YOUR_LIVE_LOCATION')}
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
