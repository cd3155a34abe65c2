import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubCard_club$key } from '@/__generated__/ClubCard_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { LongPressable } from '@/ui/actions/LongPressable'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { TestListIds } from '@/ui/test-ids'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { acceptInviteOrJoin } from '../membership/acceptInviteOrJoin'
import { JoinClubMutation } from '../membership/JoinClubMutation'
import ReportClubDrawer from '../report/ReportClubDrawer'
import { Visibility } from '../roles/Visibility'
import { ClubCardFrame } from './ClubCardFrame'

interface Props {
  club: ClubCard_club$key
  /** People can't report a club that they have created. */
  currentUserId: string
  /**
   * Whether the card came with an invitation. Joining then accepts it, and people can open the club before they are in
   * it.
   */
  fromInvite?: boolean
  onDidJoin?: () => void
  /** Called after the app has navigated to the club. */
  onDidRouteToClub?: () => void
}

/** A club with a button to join it. Members open it with a tap, and a long press offers to report it. */
export default function ClubCard({
  currentUserId,
  fromInvite = false,
  onDidJoin,
  onDidRouteToClub,
  ...props
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const reportFailure = useReportFailure('ClubCard')
  const [isReportOpen, setIsReportOpen] = useState(false)
  const club = useFragmentData(
    graphql`
      fragment ClubCard_club on Club {
        id
        name
        avatarUrl
        visibility
        amIMember
        creator {
          id
        }
        activeMembers {
          totalCount
        }
        ...ClubCardFrame_club
      }
    `,
    props.club,
  )
  const { id, name, avatarUrl, visibility, amIMember, creator, activeMembers } = club

  const join = async () => {
    try {
      await (fromInvite
        ? acceptInviteOrJoin(environment, id)
        : JoinClubMutation.commit(environment, { clubId: id }))
    } catch (error) {
      return reportFailure('joinClub', 'joinClub', error, String(error))
    }
    onDidJoin?.()
  }
  const open = () => {
    navigate(getClubPath(id, baseRoute), { keepSearch: true })
    onDidRouteToClub?.()
  }
  return (
    <>
      <LongPressable onLongPress={() => setIsReportOpen(creator?.id !== currentUserId)}>
        <ClubCardFrame
          club={club}
          onClick={amIMember || fromInvite ? open : undefined}
          isPrivate={visibility === Visibility.PRIVATE}
          activeCount={activeMembers?.totalCount}
          opensProfiles
          joinButton={
            !amIMember && (
              <UIAsyncButton
                size="small"
                // In a list, each card has such a button.
                aria-label={fromInvite ? undefined : `${t('JOIN')}, ${name}`}
                dataTestListId={TestListIds.ClubCardJoinBtnId}
                onClick={join}
              >
                {t(fromInvite ? 'JOIN_GROUP' : 'JOIN')}
              </UIAsyncButton>
            )
          }
        />
      </LongPressable>
      <ReportClubDrawer
        clubId={id}
        clubName={name}
        clubAvatarUrl={avatarUrl}
        isOpen={isReportOpen}
        close={() => setIsReportOpen(false)}
      />
    </>
  )
}
