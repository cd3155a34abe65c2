import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { UserConnections_Query } from '@/__generated__/UserConnections_Query.graphql'
import type { UserConnections_user$key } from '@/__generated__/UserConnections_user.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { UIButton } from '@/ui/buttons/UIButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { DeclinedIcon } from '@/ui/icons/DeclinedIcon'
import { ListNote } from '@/ui/lists/ListNote'
import { PictureRow } from '@/ui/lists/PictureRow'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { DiscordLogoIcon } from './DiscordLogoIcon'
import { UnlinkDiscordAccountMutation } from './UnlinkDiscordAccountMutation'
import styles from './UserConnections.module.css'

/** The accounts elsewhere that the person has linked. They can remove each link here. */
export default function UserConnections() {
  return (
    <QueryView<UserConnections_Query>
      query={graphql`
        query UserConnections_Query {
          me {
            ...UserConnections_user
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <Connections me={me} />}
    </QueryView>
  )
}

function Connections({ me }: { me: UserConnections_user$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showSuccessToast, showErrorToast } = useToast()
  const [isRemoving, setIsRemoving] = useState(false)
  const { discordUser } = useFragmentData(
    graphql`
      fragment UserConnections_user on User {
        discordUser {
          discordUserName
        }
      }
    `,
    me,
  )

  const confirmRemoveDiscord = async () => {
    try {
      await UnlinkDiscordAccountMutation.commit(environment)
    } catch (error) {
      logError('UnlinkDiscordAccountMutation', 'confirmRemoveDiscord', 'UserConnections', error)
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    setIsRemoving(false)
    showSuccessToast(t('SUCCESSFULLY_REMOVED_DISCORD_CONNECTION'))
  }
  const close = () => setIsRemoving(false)

  return (
    <>
      {discordUser ? (
        <PictureRow
          picture={<DiscordLogoIcon color="#5865F2" />}
          name={
            <UIText variant="h4" weight="bold" color="dark">
              {discordUser.discordUserName}
            </UIText>
          }
          details={
            <UIText variant="subtitle2" weight="bold" color="medium">
              Discord
            </UIText>
          }
          end={
            <UIButton
              fill="clear"
              color="dark"
              className={styles.remove}
              aria-label={`${t('REMOVE')}, Discord`}
              onClick={() => setIsRemoving(true)}
            >
              <DeclinedIcon />
            </UIButton>
          }
        />
      ) : (
        <ListNote>{t('NO_USER_CONNECTIONS')}</ListNote>
      )}
      <UIDialog type="floating-center" isOpen={isRemoving} close={close}>
        <ConfirmationDialogView
          title={t('REMOVING_DISCORD_CONNECTION')}
          description={t('REMOVING_USER_DISCORD_CONNECTION_DESC')}
          confirmBtnText={t('REMOVE')}
          onConfirm={confirmRemoveDiscord}
          onCancel={close}
        />
      </UIDialog>
    </>
  )
}
