import closeIcon from 'ionicons/svg/close.svg?raw'
import { type ReactNode, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubInviteViewQuery } from '@/__generated__/ClubInviteViewQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { buildClubInviteDeepLink } from '@/core/navigation/deep-links/buildClubInviteDeepLink'
import { logError } from '@/core/reporting/logError'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { PageContent } from '@/ui/pages/PageContent'
import { UIPane } from '@/ui/pages/UIPane'
import { useToast } from '@/ui/toasts/ToastContext'
import { Visibility } from '../roles/Visibility'
import { ClubInviteePicker } from './ClubInviteePicker'
import { invitePeople } from './invitePeople'

interface Props {
  clubId: string
  close: () => void
  /** Stands in place of the button that closes the pane. */
  headerStart?: ReactNode
  /** Of the button that sends the invitations. */
  endText?: string
}

/** Invites people to a group, or whole groups to a public one. It brings its own header. */
export default function ClubInvitePane({ clubId, close, headerStart, endText }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const [userIds, setUserIds] = useState<readonly string[]>([])

  const send = async () => {
    try {
      await invitePeople(environment, clubId, userIds)
    } catch (error) {
      logError('inviteSelectedUsersToGroup', 'inviteSelectedUsersToGroup', 'ClubInviteView', error)
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), true)
    }
    setUserIds([])
    close()
  }
  return (
    <UIPane
      title={t('INVITE_PEOPLE')}
      scrollable={false}
      renderHeaderStart={() =>
        headerStart ?? (
          <UIIconButton icon={closeIcon} size={26} color="dark" aria-label={t('CLOSE')} onClick={close} />
        )
      }
      renderHeaderEnd={() => (
        <UIAsyncButton fill="clear" size="small" disabled={userIds.length === 0} onClick={send}>
          {endText ?? t('INVITE')}
        </UIAsyncButton>
      )}
    >
      <PageContent>
        <QueryView<ClubInviteViewQuery>
          query={graphql`
            query ClubInviteViewQuery($clubId: ID!) {
              club(id: $clubId) {
                visibility
              }
              ...ClubInviteePicker_query @arguments(clubId: $clubId)
            }
          `}
          variables={{ clubId }}
          force
        >
          {(query) => (
            <ClubInviteePicker
              query={query}
              clubId={clubId}
              link={
                query.club?.visibility === Visibility.PUBLIC ? buildClubInviteDeepLink(clubId) : undefined
              }
              onSelect={setUserIds}
            />
          )}
        </QueryView>
      </PageContent>
    </UIPane>
  )
}
