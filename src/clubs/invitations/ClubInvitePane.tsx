import { type ReactNode, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { PageContent } from '@/ui/pages/PageContent'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIPane } from '@/ui/pages/UIPane'
import { useToast } from '@/ui/toasts/ToastContext'
import { ClubInviteView, type Invitees } from './ClubInviteView'
import { InviteGroupToClubMutation } from './InviteGroupToClubMutation'
import { invitePeople } from './invitePeople'

const NOBODY: Invitees = { userIds: [] }

interface Props {
  clubId: string
  /** A link to a part of the group, in place of the one to the group itself. Private groups have neither. */
  link?: string
  close: () => void
  /** Passed by the menu, if the pane is one of its pages. */
  closeMenu?: () => void
  /** Shown in place of the button that closes the pane. */
  headerStart?: ReactNode
  /** The text of the button that sends the invitations. */
  endText?: string
}

/** Invites people to a group, or whole channels of other groups to a public one. It has a header of its own. */
export default function ClubInvitePane({ clubId, link, close, closeMenu, headerStart, endText }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const { showErrorToast } = useToast()
  const watchPane = useStillOpenCheck(useIsLayerOpen())
  const [{ userIds, channel }, setInvitees] = useState(NOBODY)
  const isNobodyChosen = !channel && userIds.length === 0

  const send = async () => {
    const isStillOpen = watchPane()
    try {
      await (channel
        ? InviteGroupToClubMutation.commit(environment, { channelIds: [channel.channelId], clubId })
        : invitePeople(environment, clubId, userIds))
    } catch (error) {
      const deed = channel ? 'inviteSelectedToGroup' : 'inviteSelectedUsersToGroup'
      logError(deed, deed, 'ClubInviteView', error)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), true)
      return
    }
    if (!isStillOpen()) return
    // Makes another tap do nothing while the pane leaves the screen.
    setInvitees(NOBODY)
    close()
    if (!channel) return
    closeMenu?.()
    navigate(getClubChannelPath(channel.clubId, channel.channelId, baseRoute), { state: GO_BACK_ON_CLOSE })
  }

  const renderClose = () => <HeaderCloseButton onClick={close} />
  return (
    <UIPane
      scrollable={false}
      onClickBack={closeMenu && close}
      renderHeaderStart={() => headerStart ?? (!closeMenu && renderClose())}
      renderHeaderTitle={() => (
        <PageTitle details={channel && t('NAME_SELECTED', { name: channel.channelName })}>
          {t('INVITE_PEOPLE')}
        </PageTitle>
      )}
      renderHeaderEnd={() => (
        <UIAsyncButton
          fill="clear"
          size="small"
          color={isNobodyChosen ? 'medium' : 'primary'}
          disabled={isNobodyChosen}
          onClick={send}
        >
          {endText ?? t('INVITE')}
        </UIAsyncButton>
      )}
    >
      <PageContent>
        <ClubInviteView clubId={clubId} link={link} channelId={channel?.channelId} onChoose={setInvitees} />
      </PageContent>
    </UIPane>
  )
}
