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
  /** Everything new is agreed to. The last question stays until this is over. */
  onAccept: () => Promise<void>
}

/** Asks for texts that have changed since the person agreed to them. There is no way round an answer. */
export function UpdatedLegalFlow({ tosUpdated, privacyPolicyUpdated, onAccept }: Props) {
  const { tosUpdateMessageKey, privacyPolicyUpdateMessageKey } = useStandaloneSettings()
  const { logout } = useAuthProvider()
  const { acceptTerms, acceptPrivacyPolicy } = useLegalConsent()
  // It outlives the reasons to ask: they go with the first answer, while the app may take a moment to follow.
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
