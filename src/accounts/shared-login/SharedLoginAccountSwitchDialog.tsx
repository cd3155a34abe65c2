import { useTranslation } from '@/core/i18n/useTranslation'
import { storedSession } from '@/core/session/storedSession'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { getGameName } from '@/core/tables/games'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import entryDialog from '../entryDialog.module.css'
import { useAccountViolations } from '../moderation/AccountViolationsContext'
import { showSignInFailure } from '../moderation/showSignInFailure'
import { restartApp } from '../session/restartApp'
import { useClosedDialogCheck } from '../sign-in/useClosedDialogCheck'
import { SharedLoginAccount } from './SharedLoginAccount'
import type { SharedLoginToken } from './SharedLoginToken'
import { loginWithSharedLoginToken } from './sharedLogin'

interface Props {
  isOpen: boolean
  close: () => void
  /** The code of the game that the person comes from. */
  originGame: string
  login: SharedLoginToken
}

/** Offers to switch from the signed-in account to the one that the person plays with. */
export default function SharedLoginAccountSwitchDialog({ isOpen, close, originGame, login }: Props) {
  const { t } = useTranslation()
  const { setIsBanned, setIsSuspended } = useAccountViolations()
  const { showErrorToast } = useToast()
  const watchDialog = useClosedDialogCheck(isOpen)

  const showFailure = (failure: unknown) =>
    showSignInFailure(failure, {
      showPermanentBanDialog: (reasons) => setIsBanned(reasons),
      showSuspensionDialog: (expiresAtMs, reasons) => setIsSuspended(expiresAtMs, reasons),
      showGeneralAuthErrorDialog: () => showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')),
    })

  /** Replaces the session only after the sign-in to the other account has succeeded. */
  const switchToSharedLoginAccount = async () => {
    const isStillOpen = watchDialog()
    try {
      const { sessionToken } = await storedSession.read()
      const { token } = await loginWithSharedLoginToken(login)
      if (!isStillOpen()) return
      await storedSession.replace(sessionToken, token, 'shared_login')
    } catch (failure) {
      if (isStillOpen()) showFailure(failure)
      throw failure
    }
    const { pathname, search } = window.location
    PendingRouteStore.setRoute(PendingRouteStore.getRoute() || pathname + search)
    await restartApp()
  }

  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={close} contentClassName={entryDialog.content}>
      <DialogTitle weight="bold">{t('CHOOSE_AN_ACCOUNT')}</DialogTitle>
      <UISpacer h={20} />
      <UIText variant="h4" color="dark">
        {t('SHARED_LOGIN_WARNING_COMING_FROM', { gameName: getGameName(originGame) })}
      </UIText>
      <UISpacer h={8} />
      <SharedLoginAccount login={login} />
      <UISpacer h={20} />
      <UIText variant="h4" color="dark">
        {t('SHARED_LOGIN_WARNING_ALREADY_LOGGED_IN')}
      </UIText>
      <UISpacer h={20} />
      <UIAsyncButton color="success" expand="block" onClick={switchToSharedLoginAccount}>
        {t('SWITCH_ACCOUNT')}
      </UIAsyncButton>
      <UISpacer h={6} />
      <UIButton color="light" expand="block" onClick={() => close()}>
        {t('CONTINUE')}
      </UIButton>
    </UIDialog>
  )
}
