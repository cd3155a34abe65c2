import { withHelpCenterLanguage } from '@/core/i18n/outsideLinks'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { toCapitals } from '@/core/text/toCapitals'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { UILink } from '@/ui/links/UILink'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import entryDialog from '../entryDialog.module.css'
import type { SignInNotices } from '../moderation/SignInNotices'
import { showSignInFailure } from '../moderation/showSignInFailure'
import { useAuthProvider } from '../session/AuthContext'
import { AccountName } from './AccountName'
import styles from './SharedLogin.module.css'
import type { SharedLoginToken } from './SharedLoginToken'
import { getSharedLoginTokenGame, loginWithSharedLoginToken } from './sharedLogin'

interface Props extends SignInNotices {
  isOpen: boolean
  close: () => void
  /** The person wants to sign in another way. */
  resume: () => void
  token: SharedLoginToken | null
  hasQuillmarAccount: boolean
  finishAuthAndProceedToApp: () => Promise<void>
}

/** Offers to sign in, or to create an account, with the login that a game has left on the phone. */
export function SharedLoginDialog({
  isOpen,
  close,
  resume,
  token: login,
  hasQuillmarAccount,
  finishAuthAndProceedToApp,
  ...notices
}: Props) {
  const { t } = useTranslation()
  const { saveTokens } = useAuthProvider()
  const watchDialog = useStillOpenCheck(isOpen)
  if (!login) return null

  const signIn = async () => {
    const isStillOpen = watchDialog()
    try {
      const { token } = await loginWithSharedLoginToken(login)
      if (!isStillOpen()) return
      await saveTokens('', token, 'shared_login')
    } catch (failure) {
      // Called without `isNotAllowed`: this dialog shows a general error even where the app is not available.
      const showGeneralAuthErrorDialog = () => notices.showGeneralAuthErrorDialog()
      if (isStillOpen()) showSignInFailure(failure, { ...notices, showGeneralAuthErrorDialog })
      throw failure
    }
    await finishAuthAndProceedToApp()
  }

  const gameName = getSharedLoginTokenGame(login)
  const account = <AccountName provider={login.AuthProviderId} name={login.AccountName} />
  const renderSignIn = (label: string) => (
    <>
      <UISpacer h={32} />
      <UIAsyncButton color="success" expand="block" onClick={signIn}>
        {label}
      </UIAsyncButton>
    </>
  )

  return (
    <UIDialog isOpen={isOpen} close={close} contentClassName={entryDialog.content}>
      {hasQuillmarAccount ? (
        <>
          <DialogTitle variant="h2">{t('SHARED_LOGIN_SIGN_IN_AS')}</DialogTitle>
          <UISpacer h={20} />
          {account}
          <UISpacer h={24} />
          <UIText variant="h4" color="dark">
            {t('SHARED_LOGIN_PREVIOUSLY_LOGGED_INTO', { gameName })}
          </UIText>
          {renderSignIn(t('CONTINUE'))}
        </>
      ) : (
        <>
          <DialogTitle variant="h2">{t('SHARED_LOGIN_NEW_TO_ORVENDA_SOCIAL')}</DialogTitle>
          <UISpacer h={12} />
          {/* An account can only be created with the login of a game that the app knows. */}
          {gameName && (
            <>
              <UIText variant="h4" color="dark">
                {t('SHARED_LOGIN_CREATE_NEW_ACCOUNT_WITH_CREDS')}
              </UIText>
              <UISpacer h={20} />
              {account}
              {renderSignIn(t('CREATE_NEW_ACCOUNT'))}
            </>
          )}
        </>
      )}
      <UISpacer h={6} />
      <UIButton color="light" expand="block" onClick={() => resume()}>
        {t('SIGN_IN_ANOTHER_WAY')}
      </UIButton>
      <UISpacer h={12} />
      <UILink href={withHelpCenterLanguage(EXTERNAL_LINKS.PRIVACY_POLICY_URL)} className={styles.privacy}>
        <UIText variant="body2" weight="medium" color="medium">
          {toCapitals(t('PRIVACY'))}
        </UIText>
      </UILink>
    </UIDialog>
  )
}
