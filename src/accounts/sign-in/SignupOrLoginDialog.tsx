import { useEffect, useState } from 'react'
import { useUtmSource } from '@/core/analytics/UtmSourceContext'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { HiddenCloseButton } from '@/ui/dialogs/HiddenCloseButton'
import { UIDialog, type UIDialogType } from '@/ui/dialogs/UIDialog'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import type { SignInNotices } from '../moderation/SignInNotices'
import { showSignInFailure } from '../moderation/showSignInFailure'
import { latestSignIn } from './latestSignIn'
import { type AuthProviderName, useOAuth } from './OAuthContext'
import { openLoginPage } from './openLoginPage'
import { SignInChoices, type SignInMode } from './SignInChoices'

interface Props extends SignInNotices {
  isOpen: boolean
  close: () => void
  mode?: SignInMode
  className?: string
  uiDialogType?: UIDialogType
  /** Both are awaited after a sign-in on the phone, in this order. */
  onSignup?: () => unknown
  onAuthenticate?: () => unknown
  onDidDismiss?: () => void
}

export function SignupOrLoginDialog({
  isOpen,
  close,
  mode = 'authenticate',
  className,
  uiDialogType,
  onSignup,
  onAuthenticate,
  onDidDismiss,
  ...notices
}: Props) {
  const { authenticateWithOAuth } = useOAuth()
  const { getAllMarketingSearchParams } = useUtmSource()
  const watchDialog = useStillOpenCheck(isOpen)
  const [isSigningIn, setIsSigningIn] = useState(false)

  useEffect(() => {
    if (!isSigningIn) return
    let end = () => {}
    latestSignIn.end = new Promise((resolve) => {
      end = resolve
    })
    return () => end()
  }, [isSigningIn])

  const signInOnPhone = async (provider: AuthProviderName) => {
    if (isSigningIn) return
    const isStillOpen = watchDialog()
    setIsSigningIn(true)
    try {
      if (await authenticateWithOAuth(provider, isStillOpen)) {
        await onSignup?.()
        await onAuthenticate?.()
      }
    } catch (error) {
      if (isStillOpen()) showSignInFailure(error, notices)
      logError('authenticateWithOAuth', 'signup', 'SignupOrLoginDialog', error)
    }
    setIsSigningIn(false)
  }

  const signIn = (provider: AuthProviderName) =>
    isWebOrEmbedded ? openLoginPage(provider, getAllMarketingSearchParams()) : signInOnPhone(provider)

  const reset = () => {
    setIsSigningIn(false)
    onDidDismiss?.()
  }

  return (
    <UIDialog type={uiDialogType} isOpen={isOpen} close={close} onDidDismiss={reset}>
      <HiddenCloseButton close={close} />
      <SignInChoices mode={mode} signIn={signIn} isDisabled={isSigningIn} className={className} />
    </UIDialog>
  )
}
