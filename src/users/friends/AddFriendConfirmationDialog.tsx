import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import { TestIds } from '@/ui/test-ids'
import { PlayableGameLogos } from './PlayableGameLogos'

interface Props extends DialogControls {
  name: string
  addFriend: () => Promise<void>
}

/** Explains, before an invitation is sent, that a friend in one app is a friend in all of them. */
export function AddFriendConfirmationDialog({ name, addFriend, close, ...dialog }: Props) {
  const { t } = useTranslation()
  const [isLastTime, setIsLastTime] = useState(false)

  const confirm = async () => {
    if (isLastTime) OnboardingStore.set('showAddFriendConfirmation', false)
    await addFriend()
    close()
  }
  return (
    <UIDialog type="floating-center" close={close} {...dialog}>
      <ConfirmationDialogView
        title={t('ADD_USER', { username: name })}
        description={t('ADD_USER_AS_A_FRIEND', { username: name })}
        onCancel={close}
        onConfirm={confirm}
        renderConfirmBtn={() => (
          <UIAsyncButton dataTestId={TestIds.AddFriendModalConfirmationId} onClick={confirm}>
            {t('ADD_FRIEND')}
          </UIAsyncButton>
        )}
      >
        <PlayableGameLogos />
        <LabelledCheckbox label={t('DONT_SHOW_AGAIN')} checked={isLastTime} onChange={setIsLastTime} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
