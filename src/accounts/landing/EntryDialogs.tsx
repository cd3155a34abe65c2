import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { AgeEligibilityDialog } from '../consent/AgeEligibilityDialog'
import { LegalConsentDialog } from '../consent/LegalConsentDialog'
import { UpdatedLegalFlow } from '../consent/UpdatedLegalFlow'
import { GeneralAuthErrorDialog } from '../moderation/GeneralAuthErrorDialog'
import { PermanentBanDialog } from '../moderation/PermanentBanDialog'
import { SuspensionDialog } from '../moderation/SuspensionDialog'
import { useAuthProvider } from '../session/AuthContext'
import { SharedLoginDialog } from '../shared-login/SharedLoginDialog'
import { SignupOrLoginDialog } from '../sign-in/SignupOrLoginDialog'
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
  const reportFailure = useReportFailure('LandingPage')
  const { notices, ban, suspension, authError } = useSignInNotices()
  const { openStep, authenticationMode, sharedLogin, close } = sequence

  const report = (error: unknown) => reportFailure('checkSession', 'onAuthenticate', error)
  const onAuthenticate = () => finishAuthAndProceedToApp().catch(report)
  const onAcceptUpdatedLegal = async () => {
    if (!(await isPresumablyLoggedInAsync())) return
    try {
      await finishAuthAndProceedToApp()
    } catch (error) {
      report(error)
      // The dialog stays open for another try. Without it, people would seem to be signed out.
      if (getFailureKind(error) === 'outOfReach') throw error
    }
  }

  return (
    <>
      <UpdatedLegalFlow
        tosUpdated={needsToViewUpdatedTOS}
        privacyPolicyUpdated={needsToViewUpdatedPrivacyPolicy}
        onAccept={onAcceptUpdatedLegal}
      />
      <AgeEligibilityDialog isOpen={openStep === 'birthday'} close={() => close('birthday')} />
      <SharedLoginDialog
        {...notices}
        isOpen={openStep === 'sharedLogin'}
        close={() => close('sharedLogin')}
        resume={sequence.resumeFromSharedLogin}
        token={sharedLogin?.token ?? null}
        hasQuillmarAccount={sharedLogin?.hasQuillmarAccount ?? false}
        finishAuthAndProceedToApp={onAuthenticate}
      />
      <SignupOrLoginDialog
        {...notices}
        isOpen={openStep === 'authentication'}
        close={() => close('authentication')}
        mode={authenticationMode}
        onAuthenticate={onAuthenticate}
      />
      <LegalConsentDialog
        isOpen={openStep === 'legal'}
        close={() => close('legal')}
        resume={sequence.resumeFromLegal}
      />
      <GeneralAuthErrorDialog {...authError} />
      <SuspensionDialog {...suspension} />
      <PermanentBanDialog {...ban} />
    </>
  )
}
