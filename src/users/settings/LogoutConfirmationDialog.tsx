import { useRelayEnvironment } from 'react-relay'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { SettingSaver } from '@/core/graphql/SettingSaver'
import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { timeout } from '@/core/time/timeout'
import { endLocationServices } from '@/location/endLocationServices'
import { usePushNotifications } from '@/notifications/push/PushNotificationContext'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'

const UNREGISTER_TIMEOUT_MS = 3000

interface Props {
  isOpen: boolean
  onClose: () => void
}

export function LogoutConfirmationDialog({ isOpen, onClose }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { logout } = useAuthProvider()
  const { unregisterPushNotifications } = usePushNotifications()

  const leave = async () => {
    // Inside a game, the game closes the app instead of signing the person out.
    if (!AppInterop.logout()) return
    // `logout` does so, too, but begins only after the other request.
    const locationEnd = endLocationServices(environment)
    // The person must be able to log out even if the backend doesn't answer.
    const isLate = timeout(UNREGISTER_TIMEOUT_MS, 'unregisterPushNotifications')
    const ends = Promise.all([unregisterPushNotifications(), SettingSaver.saveAll(environment)])
    await Promise.race([ends, isLate]).catch((error) =>
      logError('unregisterPushNotifications', 'onConfirm', 'LogoutConfirmationDialog', error),
    )
    await locationEnd
    await logout()
  }

  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={onClose}>
      <ConfirmationDialogView
        title={t('ARE_YOU_SURE_LOGOUT')}
        onCancel={onClose}
        onConfirm={leave}
        confirmBtnText={t('LOG_OUT')}
      />
    </UIDialog>
  )
}
