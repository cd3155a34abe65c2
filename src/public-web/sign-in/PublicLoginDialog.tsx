import { useEffect, useRef, useState } from 'react'
import { showReturnNotice } from '@/accounts/moderation/showReturnNotice'
import { findLoginPage } from '@/accounts/sign-in/findLoginPage'
import type { AuthProviderName } from '@/accounts/sign-in/OAuthContext'
import { SignInChoices, type SignInMode } from '@/accounts/sign-in/SignInChoices'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getPublicPath } from '@/core/navigation/routes/publicPaths'
import { HiddenCloseButton } from '@/ui/dialogs/HiddenCloseButton'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { openSignInWindow } from './openSignInWindow'
import styles from './PublicLoginDialog.module.css'
import { usePublicLoginFlow } from './PublicLoginFlowContext'

interface Props {
  isOpen: boolean
  close: () => void
  /** Called once the session is stored, even if the person has closed the dialog by then. */
  onAuthenticate?: () => void
  mode?: SignInMode
}

/** Lets people sign in without leaving the page: the provider's page opens in a separate window. */
export function PublicLoginDialog({ isOpen, close, onAuthenticate, mode = 'authenticate' }: Props) {
  const { t } = useTranslation()
  const notices = usePublicLoginFlow()
  const [isAuthenticating, setIsAuthenticating] = useState(false)
  const [problem, setProblem] = useState<TextKey>()
  const stopWaiting = useRef<() => void>(undefined)
  useEffect(() => () => stopWaiting.current?.(), [])

  const showChoices = (problem?: TextKey) => {
    setIsAuthenticating(false)
    setProblem(problem)
  }

  const signup = (provider: AuthProviderName) => {
    const address = findLoginPage(provider, window.location.origin + getPublicPath('signedIn'))
    if (!address) return showChoices('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')
    const stop = openSignInWindow(address, {
      onSignIn() {
        showChoices()
        onAuthenticate?.()
      },
      onRefusal(search) {
        showChoices()
        showReturnNotice(search, notices)
      },
      onReturn: showChoices,
    })
    if (!stop) return showChoices('SIGN_IN_WINDOW_BLOCKED')
    stopWaiting.current = stop
    setIsAuthenticating(true)
  }

  return (
    <UIDialog isOpen={isOpen} close={close} onDidDismiss={() => showChoices()}>
      <HiddenCloseButton close={close} />
      <div className={styles.content}>
        <div inert={isAuthenticating}>
          <SignInChoices mode={mode} signIn={signup} problem={problem && t(problem)} />
        </div>
        {isAuthenticating && <UIDelayedSpinner className={styles.waiting} />}
      </div>
    </UIDialog>
  )
}
