import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './ConfirmationCodeForm.module.css'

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

  const edit = (text: string) => {
    setTypedCode(text)
    setIsWrong(false)
  }
  const confirm = async () => {
    // Some keyboards add a space to a word that they have completed.
    if (typedCode.trimEnd() !== confirmationCode) return setIsWrong(true)
    try {
      await deleteCurrentUserAccount()
    } catch {
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    onUserDeleted()
  }
  return (
    <form className={styles.form} onSubmit={(event) => event.preventDefault()}>
      <DialogCard
        title={t('CONFIRM_ACCOUNT_DELETION')}
        buttons={
          <>
            <UIAsyncButton type="submit" color="danger" onClick={confirm}>
              {t('CONFIRM')}
            </UIAsyncButton>
            <UIButton color="light" disabled={isDeleting} onClick={onBack}>
              {t('BACK')}
            </UIButton>
          </>
        }
      >
        <div>
          <UIText color="dark">{t('CONFIRMATION_CODE_PROMPT', { code: confirmationCode })}</UIText>
          <div aria-live="assertive">
            {isWrong && <UIText color="danger">{t('CONFIRMATION_CODE_INCORRECT')}</UIText>}
          </div>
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
      </DialogCard>
    </form>
  )
}
