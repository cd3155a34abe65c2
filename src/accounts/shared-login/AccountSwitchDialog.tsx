import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { endEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { useTranslation } from '@/core/i18n/useTranslation'
import { storedSession } from '@/core/session/storedSession'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useAccountViolations } from '../moderation/AccountViolationsContext'
import { showSignInFailure } from '../moderation/showSignInFailure'
import type { Tokens } from '../session/addressTokens'
import { restartApp } from '../session/restartApp'
import { prepareAccountSwitch } from '../session/sessionEnds'
import { AccountName } from './AccountName'
import styles from './SharedLogin.module.css'

interface Props {
  isOpen: boolean
  close: () => void
  /** Says what has led to the other account, whose name follows. */
  reason: string
  provider: string
  accountName: string
  /** False for somebody who has no session at all. */
  isSignedIn?: boolean
  signIn: () => Promise<Tokens>
  /** Opens in the other account, by default the present page. */
  route?: string
}

const SWITCH_TEXTS = {
  title: 'CHOOSE_AN_ACCOUNT',
  note: 'SHARED_LOGIN_WARNING_ALREADY_LOGGED_IN',
  accept: 'SWITCH_ACCOUNT',
  decline: 'CONTINUE',
} as const

const SIGN_IN_TEXTS = {
  title: 'SIGN_IN',
  note: 'LINK_SIGNS_IN_WARNING',
  accept: 'SIGN_IN',
  decline: 'CANCEL',
} as const

/** Offers an account that the person has not asked for, usually in place of the one that they are signed in to. */
export function AccountSwitchDialog({
  isOpen,
  close,
  reason,
  provider,
  accountName,
  isSignedIn = true,
  signIn,
  route,
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { setIsBanned, setIsSuspended } = useAccountViolations()
  const { showErrorToast } = useToast()
  const watchDialog = useStillOpenCheck(isOpen)
  /** The session is ending, with things like the phone's notifications, so the dialog can't be closed any more. */
  const [isLeaving, setIsLeaving] = useState(false)
  const texts = isSignedIn ? SWITCH_TEXTS : SIGN_IN_TEXTS

  const showFailure = (failure: unknown) =>
    showSignInFailure(failure, {
      showPermanentBanDialog: (reasons) => setIsBanned(reasons),
      showSuspensionDialog: (expiresAtMs, reasons) => setIsSuspended(expiresAtMs, reasons),
      showGeneralAuthErrorDialog: () => showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')),
    })

  /** Replaces the session only after the sign-in to the other account has succeeded. */
  const switchAccount = async () => {
    const isStillOpen = watchDialog()
    try {
      const { sessionToken } = await storedSession.read()
      const tokens = await signIn()
      if (!isStillOpen()) return
      setIsLeaving(true)
      await prepareAccountSwitch(environment)
      await storedSession.replace(sessionToken, ...tokens)
      // Until the app has loaded again, this page would send what is left in the other person's name.
      endEnvironment(environment)
    } catch (failure) {
      setIsLeaving(false)
      if (isStillOpen()) showFailure(failure)
      throw failure
    }
    const { pathname, search } = window.location
    PendingRouteStore.setRoute(route || PendingRouteStore.getRoute() || pathname + search)
    await restartApp()
  }

  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={() => !isLeaving && close()}
      contentClassName={styles.switch}
    >
      <DialogCard
        title={<DialogTitle variant="h2">{t(texts.title)}</DialogTitle>}
        buttons={
          <>
            <UIAsyncButton color="success" onClick={switchAccount}>
              {t(texts.accept)}
            </UIAsyncButton>
            <UIButton color="light" disabled={isLeaving} onClick={() => close()}>
              {t(texts.decline)}
            </UIButton>
          </>
        }
      >
        <div>
          <UIText variant="h4" color="dark">
            {reason}
          </UIText>
          <UISpacer h={8} />
          <AccountName provider={provider} name={accountName} />
        </div>
        <UIText variant="h4" color="dark">
          {t(texts.note)}
        </UIText>
      </DialogCard>
    </UIDialog>
  )
}
