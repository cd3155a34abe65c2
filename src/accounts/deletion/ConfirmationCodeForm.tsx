import { useState } from 'react'
import { flushSync } from 'react-dom'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './ConfirmationCodeForm.module.css'
import step from './DeleteAccountStep.module.css'

export interface ConfirmationCodeFormProps {
  /** What the person has to type. */
  confirmationCode: string
  /** Rejects when the deletion could not be scheduled. */
  deleteCurrentUserAccount: () => Promise<void>
  isDeleting: boolean
  onUserDeleted: () => void
  onBack: () => void
}

/** Deletes the account once the person has typed the code exactly as shown. */
export function ConfirmationCodeForm({
  confirmationCode,
  deleteCurrentUserAccount,
  isDeleting,
  onUserDeleted,
  onBack,
}: ConfirmationCodeFormProps) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const [typedCode, setTypedCode] = useState('')
  const [isWrong, setIsWrong] = useState(false)

  // Without `flushSync`, Enter right after the last letter would submit the text without that letter.
  const edit = (text: string) =>
    flushSync(() => {
      setTypedCode(text)
      setIsWrong(false)
    })
  const confirm = async () => {
    if (typedCode !== confirmationCode) return setIsWrong(true)
    try {
      await deleteCurrentUserAccount()
    } catch {
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    onUserDeleted()
  }
  return (
    <form className={styles.form} onSubmit={(event) => event.preventDefault()}>
      <DialogTitle variant="h3" weight="bold">
        {t('CONFIRM_ACCOUNT_DELETION')}
      </DialogTitle>
      <UISpacer h={20} />
      <UIText color="dark">{t('CONFIRMATION_CODE_PROMPT', { code: confirmationCode })}</UIText>
      <div aria-live="assertive" className={styles.error}>
        {isWrong && <UIText color="danger">{t('CONFIRMATION_CODE_INCORRECT')}</UIText>}
      </div>
      <div className={styles.field}>
        <UITextInput
          label={toCapitals(t('CONFIRMATION_CODE'))}
          value={typedCode}
          readonly={isDeleting}
          enterkeyhint="done"
          onionInput={({ detail }) => edit(detail.value ?? '')}
        />
      </div>
      <UISpacer h={15} />
      <div className={step.buttons}>
        <UIAsyncButton type="submit" color="danger" expand="block" onClick={confirm}>
          {t('CONFIRM')}
        </UIAsyncButton>
        <UIButton color="light" expand="block" disabled={isDeleting} onClick={onBack}>
          {t('BACK')}
        </UIButton>
      </div>
    </form>
  )
}
