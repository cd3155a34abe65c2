import { useState } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import { UISpacer } from '@/ui/text/UISpacer'

interface Props extends DialogControls {
  /** How many people would be notified, if that is known. */
  memberCount: number | undefined
  send: () => void
}

/** Asks before a message notifies everybody in a group. */
export function NotifyEveryoneDialog({ memberCount, send, close, ...dialog }: Props) {
  const { t } = useTranslation()
  const { markInteraction } = useUserInteraction()
  const [isLastTime, setIsLastTime] = useState(false)

  const confirm = () => {
    if (isLastTime) void markInteraction(InteractionHistoryKey.DONT_SHOW_NOTIFY_EVERYONE_DIALOG)
    send()
    close()
  }
  return (
    <UIDialog type="floating-center" close={close} backdropDismiss={false} {...dialog}>
      <ConfirmationDialogView
        title={t('NOTIFY_EVERYONE_DIALOG_TITLE')}
        description={
          <Trans
            i18nKey={
              memberCount
                ? 'NOTIFY_EVERYONE_DIALOG_DESCRIPTION'
                : 'NOTIFY_EVERYONE_DIALOG_DESCRIPTION_NO_MEMBER_COUNT'
            }
            values={{ count: memberCount, memberCount }}
            components={{ EVERYONE: <b /> }}
          />
        }
        onCancel={close}
        cancelBtnText={t('CANCEL')}
        onConfirm={confirm}
        confirmBtnText={t('SEND_NOW')}
        confirmBtnColor="primary"
      >
        <UISpacer h={12} />
        <LabelledCheckbox label={t('DONT_SHOW_AGAIN')} checked={isLastTime} onChange={setIsLastTime} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
