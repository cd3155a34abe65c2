import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'

interface Props {
  channelName: string
  close: () => void
}

/** Tells somebody that the channel which they were reading is gone, and leads them back. */
export function ChannelRemovedNotice({ channelName, close }: Props) {
  const { t } = useTranslation()
  const [isRead, setIsRead] = useState(false)
  const leave = () => {
    setIsRead(true)
    close()
  }
  return (
    <UIDialog type="floating-center" isOpen={!isRead} close={leave} backdropDismiss={false}>
      <ConfirmationDialogView
        title={t('MODERATION_CLUB_CHANNEL_REMOVED_TITLE', { channelName })}
        description={t('MODERATION_CLUB_CHANNEL_REMOVED_DESC')}
        onConfirm={leave}
        confirmBtnText="OK"
        confirmBtnColor="primary"
      />
    </UIDialog>
  )
}
