import { useRelayEnvironment } from 'react-relay'
import { OnboardingEventId } from '@/accounts/onboarding/onboardingEvents'
import { useTrackOnboardingEvent } from '@/accounts/onboarding/useTrackOnboardingEvent'
import { retryWhenOnline } from '@/core/graphql/retryWhenOnline'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UpdateUserEmailSettingsMutation } from '@/notifications/emails/UpdateUserEmailSettingsMutation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useReportFailure } from '@/ui/toasts/useReportFailure'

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
  const reportFailure = useReportFailure('EmailNotificationsPrompt')

  const answer = (isWanted: boolean) => {
    trackOnboardingEvent(OnboardingEventId.EMAIL_NOTIFICATIONS, isWanted)
    handleClose()
  }
  const decline = () => answer(false)
  // The prompt closes at once, so that nobody can say no while their yes is still on its way.
  const accept = () => {
    answer(true)
    retryWhenOnline(() =>
      UpdateUserEmailSettingsMutation.commit(environment, { marketingEmails: true }),
    ).catch((error) => reportFailure('UpdateUserEmailSettingsMutation', 'accept', error))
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
