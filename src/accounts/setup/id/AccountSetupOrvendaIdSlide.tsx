import { type FormEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { PrimaryBlockButton } from '@/ui/actions/PrimaryBlockButton'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { useToast } from '@/ui/toasts/ToastContext'
import { OnboardingEventId } from '../../onboarding/onboardingEvents'
import { useTrackOnboardingEvent } from '../../onboarding/useTrackOnboardingEvent'
import { AccountSetupSlideTitle } from '../AccountSetupSlideTitle'
import { AccountSetupIdError } from './AccountSetupIdError'
import { AccountSetupIdErrorText } from './AccountSetupIdErrorText'
import { AccountSetupIdExampleCard } from './AccountSetupIdExampleCard'
import styles from './AccountSetupOrvendaIdSlide.module.css'
import { MAX_ORVENDA_ID_LENGTH, MIN_ORVENDA_ID_LENGTH } from './orvendaIdLengths'
import { SetOrvendaIdMutation } from './SetOrvendaIdMutation'

/** Lets a newcomer choose the id by which friends find them in all games. */
export function AccountSetupOrvendaIdSlide({ next }: { next: () => unknown }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const trackOnboardingEvent = useTrackOnboardingEvent()
  const { showErrorToast } = useToast()
  const [typedId, setTypedId] = useState('')
  // Some keyboards add a space to a word that they have completed.
  const orvendaId = typedId.trim()
  const isTooLong = orvendaId.length > MAX_ORVENDA_ID_LENGTH
  const [error, setError] = useState<AccountSetupIdError>()
  const [isBusy, setIsBusy] = useState(false)

  const explain = ({ extensions }: GraphQLError) => {
    switch (extensions?.code) {
      case GraphQLErrorCode.INVALID_USERNAME:
      case GraphQLErrorCode.ORVENDA_ID_INVALID_1010:
      case GraphQLErrorCode.ORVENDA_ID_INVALID_1021:
        return setError(AccountSetupIdError.INVALID)
      case GraphQLErrorCode.ORVENDA_ID_UNAVAILABLE:
        return setError(AccountSetupIdError.ID_EXISTS)
      case GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1014:
      case GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1023:
        return showErrorToast(t('ERROR_INAPPROPRIATE_CONTENT_NAME'))
    }
    showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    const failure = new Error(`Unhandled ORVENDA_ERR code: ${extensions?.code}`)
    logError('SetOrvendaIdMutation', 'setUserOrvendaId', 'AccountSetupOrvendaIdSlide', failure)
  }

  const submit = async () => {
    let payload: Awaited<ReturnType<typeof SetOrvendaIdMutation.commit>>
    // The answer must not seem to be about another id.
    setIsBusy(true)
    try {
      payload = await SetOrvendaIdMutation.commit(environment, { orvendaId })
    } catch (failure) {
      return explain(failure as GraphQLError)
    } finally {
      setIsBusy(false)
    }
    if (!payload?.me?.hasSetOrvendaId) {
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    trackOnboardingEvent(OnboardingEventId.ORVENDA_ID)
    await next()
  }

  /** Submits by clicking the button, which does nothing while it is disabled or busy. */
  const pressButton = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault()
    event.currentTarget.querySelector('button')!.click()
  }

  const problem = isTooLong ? AccountSetupIdError.INVALID : error
  return (
    <div className={styles.slide}>
      <AccountSetupSlideTitle
        title={t('ORVENDA_ID_CHOOSE_FIRST')}
        subtitle={t('ORVENDA_ID_CAN_BE_CHANGED')}
      />
      <AccountSetupIdExampleCard />
      <form className={styles.form} onSubmit={pressButton}>
        <UITextInput
          label={t('ORVENDA_USERNAME')}
          value={typedId}
          readonly={isBusy}
          autocomplete="username"
          enterkeyhint="done"
          className={styles.field}
          onionInput={({ detail }) => setTypedId(detail.value ?? '')}
        />
        <div className={styles.button}>
          <PrimaryBlockButton
            text={t('OK')}
            disabled={orvendaId.length < MIN_ORVENDA_ID_LENGTH || isTooLong}
            onClick={submit}
          />
        </div>
        {problem && <AccountSetupIdErrorText key={problem} error={problem} />}
      </form>
    </div>
  )
}
