import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ResetAccountData_me$key } from '@/__generated__/ResetAccountData_me.graphql'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { focusOnMount } from '@/ui/layers/focusOnMount'
import { UIPane } from '@/ui/pages/UIPane'
import { UISpacer } from '@/ui/text/UISpacer'
import { AccountResetHeader } from './AccountResetHeader'
import { AccountResetIdInput } from './AccountResetIdInput'
import { AccountResetSuccessDialog } from './AccountResetSuccessDialog'
import {
  canBeAboutId,
  getFirstStep,
  getIdStep,
  getNameStep,
  isAboutId,
  isAboutLanguage,
  isAbusive,
  isDisplayNameValid,
  isShownError,
} from './accountReset'
import styles from './ResetAccountData.module.css'
import { UpdateAcknowledgedResetMutation } from './UpdateAcknowledgedResetMutation'
import { UpdateUserForAccountResetMutation } from './UpdateUserForAccountResetMutation'

interface Props {
  me: ResetAccountData_me$key
  proceedToNextSequenceInApp: () => Promise<void>
}

/** Asks for a new id, a new name or both, one after the other, and sends them together. */
export function ResetAccountData({ me, proceedToNextSequenceInApp }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { username, displayName, resetData } = useFragmentData(
    graphql`
      fragment ResetAccountData_me on User {
        username
        displayName
        resetData {
          orvendaId {
            isAbuse
            isReset
            hasAcknowledged
          }
          displayName {
            isValid
            isAbuse
          }
        }
      }
    `,
    me,
  )
  const [step, setStep] = useState(() => getFirstStep(resetData))
  const [typedId, setTypedId] = useState('')
  const [typedName, setTypedName] = useState('')
  const [errors, setErrors] = useState<readonly number[]>([])
  /** True once the display name was blamed for offensive words. If they are still refused, they may be in the id. */
  const [isIdSuspected, setIsIdSuspected] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [isSuccessOpen, setIsSuccessOpen] = useState(false)
  const isAtId = isAboutId(step)
  const newId = typedId.trim()
  const newName = typedName.trim()
  const isNameValid = isDisplayNameValid(resetData)

  const attempt = async (work: () => Promise<unknown>) => {
    setIsBusy(true)
    setErrors([])
    try {
      await work()
    } catch (failure) {
      const code = getErrorCode(failure) || GraphQLErrorCode.ORVENDA_ID_ERROR
      if (!isAtId && newId && canBeAboutId(code)) {
        const isIdBlamed = isIdSuspected || !isAboutLanguage(code)
        // Goes back to the step in which the id can be changed.
        if (isIdBlamed) setStep(getIdStep(resetData))
        setIsIdSuspected(!isIdBlamed)
      }
      setErrors([code])
    }
    setIsBusy(false)
  }

  const save = async (orvendaId: string, displayName: string) => {
    try {
      await UpdateUserForAccountResetMutation.commit(environment, { orvendaId, displayName })
    } catch (failure) {
      // If the reset is already over, nothing can be changed here, so the app opens.
      if (!isShownError(getErrorCode(failure) ?? 0)) await proceedToNextSequenceInApp()
      throw failure
    }
    setTypedId('')
    setTypedName('')
    setIsSuccessOpen(true)
  }
  const acknowledge = () =>
    UpdateAcknowledgedResetMutation.commit(environment, {
      isOrvendaId: true,
      isDisplayName: true,
      isPhoto: false,
    })
  const proceed = async () => {
    if (isNameValid) await proceedToNextSequenceInApp()
  }

  const confirm = () => {
    if (isAtId && !isNameValid) return setStep(getNameStep(resetData))
    // Goes on even if the request fails: the next session check decides which screen follows.
    if (isNameValid && !newId && !newName) return attempt(() => acknowledge().finally(proceed))
    return attempt(() => save(newId || (username ?? ''), newName || (displayName ?? '')))
  }
  const closeSuccess = () => {
    setIsSuccessOpen(false)
    void attempt(() =>
      acknowledge()
        .catch(() => {})
        .then(proceed),
    )
  }
  const edit = (setText: (text: string) => void) => (text: string) => {
    setText(text)
    setErrors([])
  }

  return (
    <UIPane contentClassName={styles.page}>
      <div className={styles.room} />
      <form className={styles.form} onSubmit={(event) => event.preventDefault()}>
        <div key={step} ref={focusOnMount} tabIndex={-1} className={styles.header}>
          <AccountResetHeader resetProperty={step} />
        </div>
        <UISpacer h={28} />
        <AccountResetIdInput
          label={t(isAtId ? 'ORVENDA_USERNAME' : 'DISPLAY_NAME')}
          value={isAtId ? typedId : typedName}
          placeholder={(isAtId ? username : displayName) ?? ''}
          setValue={edit(isAtId ? setTypedId : setTypedName)}
          errors={errors}
          readonly={isBusy}
        />
        <UISpacer h={20} />
        <UIAsyncButton type="submit" expand="block" isBusy={isBusy} onClick={confirm}>
          {t('OK')}
        </UIAsyncButton>
      </form>
      <UISpacer h={16} />
      <AccountResetSuccessDialog
        isOpen={isSuccessOpen}
        isAbusive={isAbusive(step)}
        closeDialog={closeSuccess}
      />
    </UIPane>
  )
}
