import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { OnboardingEventId } from '@/accounts/onboarding/onboardingEvents'
import { useTrackOnboardingEvent } from '@/accounts/onboarding/useTrackOnboardingEvent'
import { retryWhenOnline } from '@/core/graphql/retryWhenOnline'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { UpdateUserEmailSettingsMutation } from '@/notifications/emails/UpdateUserEmailSettingsMutation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'

interface Props {
  isOpen: boolean
  /** The person has answered, or closed it. */
  handleClose: () => void
}

/** Asks once whether somebody wants news by email. They get none unless they say so. */
export default function EmailNotificationsPrompt({ isOpen, handleClose }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const trackOnboardingEvent = useTrackOnboardingEvent()

  const answer = (isWanted: boolean) => {
    trackOnboardingEvent(OnboardingEventId.EMAIL_NOTIFICATIONS, isWanted)
    handleClose()
  }
  const save = (marketingEmails: boolean) =>
    UpdateUserEmailSettingsMutation.commit(environment, { marketingEmails })
  /** Whether the backend may have a "yes" to which there is no answer. */
  const isUnconfirmed = useRef(false)
  const accept = async () => {
    isUnconfirmed.current = true
    await save(true)
    // They may have said no in the meantime.
    if (!isUnconfirmed.current) return
    isUnconfirmed.current = false
    answer(true)
  }
  const decline = () => {
    if (isUnconfirmed.current)
      retryWhenOnline(() => save(false)).catch((error) =>
        logError('UpdateUserEmailSettingsMutation', 'decline', 'EmailNotificationsPrompt', error),
      )
    isUnconfirmed.current = false
    answer(false)
  }
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={decline}>
      <ConfirmationDialogView
        title={t('WANT_NEWS_BY_EMAIL')}
        description={t('WANT_NEWS_BY_EMAIL_DESCRIPTION')}
        cancelBtnText={t('NO_COMMA_THANKS')}
        onCancel={decline}
        confirmBtnText={t('YES_PLEASE')}
        confirmBtnColor="primary"
        onConfirm={accept}
      />
    </UIDialog>
  )
}
