import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ViewSingleLiveLocationMap_locationSharingSession$key } from '@/__generated__/ViewSingleLiveLocationMap_locationSharingSession.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { FollowedPeople } from './FollowedPeople'
import { OthersSheet } from './OthersSheet'
import { OwnShareSheet } from './OwnShareSheet'
import { StopDmLocationSharingSessionMutation } from './StopDmLocationSharingSessionMutation'
import { TimeRemaining } from './TimeRemaining'

interface Props {
  /** The person who looks at the map. */
  userId: string | undefined
  locationSharingSession: ViewSingleLiveLocationMap_locationSharingSession$key
  closeMap: () => void
}

/** Follows one person on a map. */
export default function ViewSingleLiveLocationMap({ userId, closeMap, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const session = useFragmentData(
    graphql`
      fragment ViewSingleLiveLocationMap_locationSharingSession on LocationSharingSession {
        id
        expiresAt
        isStopped
        user {
          id
          ...LiveLocationsMap_userById
        }
        ...LiveLocationsMap_locationSharingSessions
      }
    `,
    props.locationSharingSession,
  )
  const [isOwn, setIsOwn] = useState(session.user.id === userId)
  return (
    <FollowedPeople
      userId={userId}
      userById={session.user}
      locationSharingSessions={session.isStopped ? [] : [session]}
    >
      {isOwn ? (
        <OwnShareSheet
          shareSessionId={session.id}
          title={t('YOURE_SHARING_YOUR_LIVE_LOCATION')}
          stop={() => StopDmLocationSharingSessionMutation.commit(environment, session.id)}
          mutationName="StopDmLocationSharingSessionMutation"
          onStopped={closeMap}
        >
          <TimeRemaining expiresAt={session.expiresAt} onFinish={() => setIsOwn(false)} />
        </OwnShareSheet>
      ) : (
        <OthersSheet hasEnded={session.isStopped} />
      )}
    </FollowedPeople>
  )
}
