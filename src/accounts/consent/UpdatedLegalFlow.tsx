import { useState } from 'react'
import { useStandaloneSettings } from '@/core/settings/StandaloneSettingsContext'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import entryDialog from '../entryDialog.module.css'
import { useAuthProvider } from '../session/AuthContext'
import { PrivacyPolicyReviewView } from './PrivacyPolicyReviewView'
import { TermsOfServiceAcceptView } from './TermsOfServiceAcceptView'
import { useLegalConsent } from './useLegalConsent'

interface Props {
  tosUpdated: boolean
  privacyPolicyUpdated: boolean
  /** Called when all new texts are accepted. The last dialog stays open until the promise resolves, and if it rejects. */
  onAccept: () => Promise<void>
}

/** Asks people to accept legal texts that have changed since they agreed. The dialogs can't be dismissed. */
export function UpdatedLegalFlow({ tosUpdated, privacyPolicyUpdated, onAccept }: Props) {
  const { tosUpdateMessageKey, privacyPolicyUpdateMessageKey } = useStandaloneSettings()
  const { logout } = useAuthProvider()
  const { acceptTerms, acceptPrivacyPolicy } = useLegalConsent()
  // Kept as state, since the props turn false with the first answer, while `onAccept` may still be running.
  const [step, setStep] = useState<'TOS' | 'PRIVACY' | 'CLOSED'>(
    tosUpdated ? 'TOS' : privacyPolicyUpdated ? 'PRIVACY' : 'CLOSED',
  )

  const finish = async () => {
    await onAccept()
    setStep('CLOSED')
  }
  const acceptNewTerms = () => {
    acceptTerms()
    return privacyPolicyUpdated ? setStep('PRIVACY') : finish()
  }
  const decline = () => {
    OnboardingStore.remove('tosLastAcceptedTime')
    OnboardingStore.remove('acceptedTOS')
    return logout()
  }
  const acceptNewPolicy = () => {
    acceptPrivacyPolicy()
    return finish()
  }

  return (
    <>
      <UIDialog type="floating-center" isOpen={step === 'TOS'} contentClassName={entryDialog.content}>
        <TermsOfServiceAcceptView
          newsKey={tosUpdateMessageKey}
          onClickAccept={acceptNewTerms}
          onClickDecline={decline}
        />
      </UIDialog>
      <UIDialog type="floating-center" isOpen={step === 'PRIVACY'} contentClassName={entryDialog.content}>
        <PrivacyPolicyReviewView newsKey={privacyPolicyUpdateMessageKey} onClickOk={acceptNewPolicy} />
      </UIDialog>
    </>
  )
}
