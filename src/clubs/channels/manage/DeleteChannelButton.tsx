import trash from 'ionicons/svg/trash-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toTitleCase } from '@/core/text/toTitleCase'
import { ButtonWithConfirmation } from '@/ui/actions/ButtonWithConfirmation'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './DeleteChannelButton.module.css'
import { useDeleteChannel } from './useDeleteChannel'

interface Props {
  clubId: string
  channelId: string
  name: string
}

/** Asks before it deletes a text channel. */
export function DeleteChannelButton({ clubId, channelId, name }: Props) {
  const { t } = useTranslation()
  const deleteChannel = useDeleteChannel(clubId, channelId)
  return (
    <ButtonWithConfirmation
      fill="clear"
      color="danger"
      className={styles.button}
      btnContentClassName={styles.icon}
      aria-label={`${toTitleCase(t('DELETE_CHANNEL'))}: ${name}`}
      confirmationDialogProps={{
        title: t('ARE_YOU_SURE_DELETE_CHANNEL'),
        // The dialog covers the list, where people may have hit the button of another channel.
        description: `#${name}`,
        confirmBtnText: t('DELETE_CHANNEL'),
        onConfirm: deleteChannel,
      }}
    >
      <UIIcon icon={trash} size={20} color="danger" />
    </ButtonWithConfirmation>
  )
}
