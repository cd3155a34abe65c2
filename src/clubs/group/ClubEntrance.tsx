import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubEntrance_club$key } from '@/__generated__/ClubEntrance_club.graphql'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useIsClubAlone } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { ClubLossNotice } from './ClubLossNotice'
import { useClubUpdates } from './useClubUpdates'

interface Props {
  clubId: string
  /** Null if the group no longer exists, or if it is a private one that the person isn't in. */
  club: ClubEntrance_club$key | null | undefined
  userId: string
  children: ReactNode
}

/** Shows a group until the person can no longer see it, and then says why. */
export function ClubEntrance({ clubId, userId, children, ...refs }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { clubIds, isAddressed } = useClubsPageState()
  const isAlone = useIsClubAlone()
  const club = useFragmentData(
    graphql`
      fragment ClubEntrance_club on Club {
        name
        topicId
        amIBanned
        amIMember
      }
    `,
    refs.club ?? null,
  )
  // Whether they have left it on another device since they last looked at it here. Without a link, nobody is asked to
  // join.
  const [hasLeft] = useState(!isAddressed && club && !club.amIMember && !club.amIBanned)
  // Once the group is lost, the backend may say nothing about it.
  const [lastSeen, setLastSeen] = useState(() => (clubIds.includes(clubId) ? { name: '' } : null))
  if (club?.amIMember && club.name !== lastSeen?.name) setLastSeen({ name: club.name })
  const [isBanned, setIsBanned] = useState(false)
  usePush(club?.topicId, PushJsonAction.BAN, ({ bannedUserId }) => {
    if (bannedUserId !== userId) return
    commitPush(environment, ['amIMember'], (store) => store.get(clubId)?.setValue(false, 'amIMember'))
    setIsBanned(true)
  })
  // The group may have let them in again while another tab was open.
  if (isBanned && club?.amIMember) setIsBanned(false)

  if (lastSeen && (isBanned || !club || club.amIBanned)) {
    const reason = isBanned || club ? 'YOU_HAVE_BEEN_BANNED' : 'GROUP_NO_LONGER_AVAILABLE'
    return <ClubLossNotice clubId={clubId} name={lastSeen.name} reason={t(reason)} />
  }
  // People who are led out of the app don't see a toast there.
  if (isAlone && club?.amIBanned) {
    const reason = t('CANNOT_JOIN_GROUP_WITH_BANNED_USERS')
    return <ClubLossNotice clubId={clubId} name={club.name} reason={reason} />
  }
  return club && !hasLeft ? children : <NoClub clubId={clubId} />
}

/** For a group that the person can't be in, or is no longer in. Only people who came by its address need to know. */
function NoClub({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  const refresh = useRefresh()
  const { isAddressed, removeClub } = useClubsPageState()
  // The group may let them in after all.
  useClubUpdates(useMyTopicId())
  const leave = useEffectEvent(() => removeClub(clubId))
  useEffect(() => {
    if (!isAddressed) leave()
  }, [isAddressed])
  return (
    isAddressed && (
      <ErrorPanel
        errorMessage={t('SORRY_COULD_NOT_LOAD_GROUP')}
        reload={refresh}
        close={() => removeClub(clubId)}
      />
    )
  )
}
