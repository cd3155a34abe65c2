import { logError } from '@/core/reporting/logError'
import { AgeEligibilityDialog } from '../consent/AgeEligibilityDialog'
import { LegalConsentDialog } from '../consent/LegalConsentDialog'
import { UpdatedLegalFlow } from '../consent/UpdatedLegalFlow'
import { useAuthProvider } from '../session/AuthContext'
import { SharedLoginDialog } from '../shared-login/SharedLoginDialog'
import { SignupOrLoginDialog } from '../sign-in/SignupOrLoginDialog'
import { GeneralAuthErrorDialog } from '../standing/GeneralAuthErrorDialog'
import { PermanentBanDialog } from '../standing/PermanentBanDialog'
import { SuspensionDialog } from '../standing/SuspensionDialog'
import type { LandingPageProps } from './LandingPage'
import type { EntrySequence } from './useEntrySequence'
import { useSignInNotices } from './useSignInNotices'

interface Props extends Omit<LandingPageProps, 'appOutOfDate'> {
  sequence: EntrySequence
}

export function EntryDialogs({
  needsToViewUpdatedTOS,
  needsToViewUpdatedPrivacyPolicy,
  finishAuthAndProceedToApp,
  sequence,
}: Props) {
  const { isPresumablyLoggedInAsync } = useAuthProvider()
  const { notices, ban, suspension, authError } = useSignInNotices()
  const { openStep, authenticationMode, sharedLogin, goOn, close } = sequence

  const proceedToApp = () =>
    finishAuthAndProceedToApp().catch((error) =>
      logError('checkSession', 'onAuthenticate', 'LandingPage', error),
    )
  const acceptUpdatedLegal = async () => {
    if (await isPresumablyLoggedInAsync()) await proceedToApp()
  }

  return (
    <>
      <UpdatedLegalFlow
        tosUpdated={needsToViewUpdatedTOS}
        privacyPolicyUpdated={needsToViewUpdatedPrivacyPolicy}
        onAccept={acceptUpdatedLegal}
      />
      <AgeEligibilityDialog isOpen={openStep === 'birthday'} close={() => close('birthday')} />
      <SharedLoginDialog
        {...notices}
        isOpen={openStep === 'sharedLogin'}
        close={() => close('sharedLogin')}
        resume={() => goOn('authentication')}
        token={sharedLogin?.token ?? null}
        hasQuillmarAccount={sharedLogin?.hasQuillmarAccount ?? false}
        finishAuthAndProceedToApp={proceedToApp}
      />
      <SignupOrLoginDialog
        {...notices}
        isOpen={openStep === 'authentication'}
        close={() => close('authentication')}
        mode={authenticationMode}
        onAuthenticate={proceedToApp}
      />
      <LegalConsentDialog isOpen={openStep === 'legal'} close={() => close('legal')} resume={() => goOn()} />
      <GeneralAuthErrorDialog {...authError} />
      <SuspensionDialog {...suspension} />
      <PermanentBanDialog {...ban} />
    </>
  )
}
