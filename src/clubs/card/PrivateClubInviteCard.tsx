import lockClosed from 'ionicons/svg/lock-closed.svg?raw'
import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { logError } from '@/core/reporting/logError'
import { LongPressable } from '@/ui/actions/LongPressable'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { GroupAvatar } from '@/ui/people/GroupAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useClubUpdates } from '../group/useClubUpdates'
import { AcceptClubInviteMutation } from '../membership/AcceptClubInviteMutation'
import { findPendingClubInvite } from '../membership/findPendingClubInvite'
import ReportClubDrawer from '../report/ReportClubDrawer'
import styles from './ClubCardFrame.module.css'

interface Props {
  clubId: string
  name: string
}

/** An invitation to a private club, for somebody who may know only its name. */
export default function PrivateClubInviteCard({ clubId, name }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const refresh = useRefresh()
  const { showErrorToast } = useToast()
  const [hasJoined, setHasJoined] = useState(false)
  const [isReportOpen, setIsReportOpen] = useState(false)
  // Once the person is in the group, through this or another invitation, the group itself is shown instead.
  useClubUpdates(useMyTopicId())

  const join = async () => {
    const invite = await findPendingClubInvite(
      environment,
      graphql`
        query PrivateClubInviteCard_Query {
          incomingPendingClubInvites {
            inviteId
            clubId
            senderId
          }
        }
      `,
      clubId,
    )
    if (!invite) {
      // Null means that the backend has not said whether there is one.
      const isOver = invite !== null
      showErrorToast(
        t(isOver ? 'NO_PENDING_CLUB_INVITE' : 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'),
        true,
      )
      // They may have accepted it already, on another device or with a request whose response was lost. Without a
      // network, a refresh would only replace the card with an error.
      if (isOver) void refresh()
      return
    }
    try {
      await AcceptClubInviteMutation.commit(environment, invite)
      setHasJoined(true)
    } catch (error) {
      logError('AcceptClubInviteMutation', 'onClickJoinGroup', 'ClubCard', error)
      showErrorToast(String(error))
    }
  }
  const title = (
    <UIText variant="h4" weight="bold" color="dark" textOverflow="ellipsis">
      {name}
    </UIText>
  )
  return (
    <>
      <LongPressable onLongPress={() => setIsReportOpen(true)} className={styles.card}>
        <div className={styles.header}>
          <div className={styles.texts}>
            <div className={styles.title}>
              <UIIcon icon={lockClosed} size={16} color="dark" className={styles.lock} />
              {hasJoined ? (
                <button
                  type="button"
                  className={styles.name}
                  onClick={() => navigate(getClubPath(clubId, baseRoute), { keepSearch: true })}
                >
                  {title}
                </button>
              ) : (
                title
              )}
            </div>
          </div>
          <GroupAvatar name={name} size={40} />
        </div>
        {!hasJoined && (
          <div className={styles.foot}>
            <UIAsyncButton size="small" onClick={join}>
              {t('JOIN_GROUP')}
            </UIAsyncButton>
          </div>
        )}
      </LongPressable>
      <ReportClubDrawer
        clubId={clubId}
        clubName={name}
        isOpen={isReportOpen}
        close={() => setIsReportOpen(false)}
      />
    </>
  )
}
