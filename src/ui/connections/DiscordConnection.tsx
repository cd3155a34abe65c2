import closeIcon from 'ionicons/svg/close.svg?raw'
import openOutline from 'ionicons/svg/open-outline.svg?raw'
import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '../actions/UIIconButton'
import { ConfirmationDialogView } from '../dialogs/ConfirmationDialogView'
import { UIDialog } from '../dialogs/UIDialog'
import { DiscordLogoIcon } from '../icons/DiscordLogoIcon'
import { UILink } from '../links/UILink'
import { ListNote } from '../lists/ListNote'
import { PictureRow } from '../lists/PictureRow'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import { useToast } from '../toasts/ToastContext'
import styles from './DiscordConnection.module.css'

interface Props {
  /** The name of the account or server on Discord. Without one, the page says that nothing is connected. */
  name: string | undefined
  /** Its address on Discord's web site. */
  href?: string
  emptyText: string
  /** Explains what removing it means. */
  removalText: string
  remove: () => Promise<unknown>
  logFailure: (error: unknown) => void
}

/** Shows what is connected on Discord, and lets the person remove the connection. */
export function DiscordConnection({ name, href, emptyText, removalText, remove, logFailure }: Props) {
  const { t } = useTranslation()
  const { showSuccessToast, showErrorToast } = useToast()
  const [isRemoving, setIsRemoving] = useState(false)
  const close = () => setIsRemoving(false)

  const confirmRemoveDiscord = async () => {
    try {
      await remove()
    } catch (error) {
      logFailure(error)
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    close()
    showSuccessToast(t('SUCCESSFULLY_REMOVED_DISCORD_CONNECTION'))
  }

  return (
    <>
      {name === undefined ? (
        <ListNote>{emptyText}</ListNote>
      ) : (
        <PictureRow
          picture={<DiscordLogoIcon color="#5865F2" />}
          name={
            <UIText variant="h4" weight="bold" color="dark">
              {name}
            </UIText>
          }
          details={
            <UIText variant="subtitle2" weight="bold" color="medium">
              Discord
            </UIText>
          }
          end={
            <div className={styles.actions}>
              {href && (
                <UILink
                  href={href}
                  externalLinkShowsConfirmation
                  className={styles.link}
                  aria-label={`${t('OPEN')}, Discord`}
                >
                  <UIIcon icon={openOutline} size={24} color="dark" />
                </UILink>
              )}
              <UIIconButton
                icon={closeIcon}
                size={24}
                color="dark"
                aria-label={`${t('REMOVE')}, Discord`}
                onClick={() => setIsRemoving(true)}
              />
            </div>
          }
        />
      )}
      <UIDialog type="floating-center" isOpen={isRemoving && name !== undefined} close={close}>
        <ConfirmationDialogView
          title={t('REMOVING_DISCORD_CONNECTION')}
          description={removalText}
          confirmBtnText={t('REMOVE')}
          onConfirm={confirmRemoveDiscord}
          onCancel={close}
        />
      </UIDialog>
    </>
  )
}
