import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'

interface Props {
  channelName: string
  isOpen: boolean
  close: () => void
}

/** Tells people that the channel they were reading is gone. If they have gone elsewhere, the notice waits for them. */
export function ChannelRemovedNotice({ channelName, isOpen, close }: Props) {
  const { t } = useTranslation()
  const { isInteractive } = useQuillmarPage()
  return (
    <UIDialog type="floating-center" isOpen={isOpen && isInteractive} close={close} backdropDismiss={false}>
      <ConfirmationDialogView
        title={t('MODERATION_CLUB_CHANNEL_REMOVED_TITLE', { channelName })}
        description={t('MODERATION_CLUB_CHANNEL_REMOVED_DESC')}
        onConfirm={close}
        confirmBtnText={t('OK')}
        confirmBtnColor="primary"
      />
    </UIDialog>
  )
}
