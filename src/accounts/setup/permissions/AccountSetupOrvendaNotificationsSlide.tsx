import { useTranslation } from '@/core/i18n/useTranslation'
import { PrimaryBlockButton } from '@/ui/actions/PrimaryBlockButton'
import { AccountSetupSlideLayout } from '../AccountSetupSlideLayout'
import { ChatCards } from './ChatCards'
import { useServicePermissions } from './useServicePermissions'

interface Props {
  isActive: boolean
  next: () => unknown
}

/** Asks a newcomer for notifications, then for their location. The set-up continues whatever they answer. */
export function AccountSetupOrvendaNotificationsSlide({ isActive, next }: Props) {
  const { t } = useTranslation()
  const askForPermissions = useServicePermissions(isActive, next)
  return (
    <AccountSetupSlideLayout
      title={t('GET_NOTIFIED_WHEN_YOUR_FRIENDS_MESSAGE')}
      submit={<PrimaryBlockButton text={t('NOTIFY_ME')} onClick={askForPermissions} />}
    >
      <ChatCards areArriving={isActive} />
    </AccountSetupSlideLayout>
  )
}
