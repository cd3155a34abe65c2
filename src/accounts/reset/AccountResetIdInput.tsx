import { uniq } from 'es-toolkit'
import { useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { AccountResetIdErrorText } from './AccountResetIdErrorText'
import { isShownError } from './accountReset'
import styles from './ResetAccountData.module.css'

interface Props {
  label: string
  value: string
  /** The current id or name, which stays if nothing is typed. */
  placeholder: string
  /** Called on each change. The owner should clear the errors then. */
  setValue: (text: string) => void
  /** Values of `GraphQLErrorCode`. */
  errors: readonly number[]
  readonly: boolean
}

/** The field for a new id or a new name, with the backend's errors below. */
export function AccountResetIdInput({ label, value, placeholder, setValue, errors, readonly }: Props) {
  const { t } = useTranslation()
  const input = useRef<HTMLIonInputElement>(null)
  const clear = () => {
    setValue('')
    void input.current?.setFocus()
  }
  return (
    <>
      <UITextInput
        // A new field for each label, since an `ion-input` reads its `aria-label` only once, when it is created.
        key={label}
        inputRef={input}
        label={label}
        value={value}
        placeholder={placeholder}
        readonly={readonly}
        enterkeyhint="done"
        onionInput={({ detail }) => setValue(detail.value ?? '')}
        endAdornment={
          <UIButton
            size="small"
            color="blue-grey"
            disabled={readonly}
            className={styles.clear}
            onClick={clear}
          >
            {t('RESET')}
          </UIButton>
        }
      />
      <div aria-live="assertive" className={styles.errors}>
        {uniq(errors)
          .filter(isShownError)
          .map((error) => (
            <AccountResetIdErrorText key={error} error={error} />
          ))}
      </div>
    </>
  )
}
