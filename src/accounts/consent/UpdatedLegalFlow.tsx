import { useState } from 'react'
import { useStandaloneSettings } from '@/core/settings/StandaloneSettingsContext'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useAuthProvider } from '../session/AuthContext'
import { PrivacyPolicyReviewView } from './PrivacyPolicyReviewView'
import { TermsOfServiceAcceptView } from './TermsOfServiceAcceptView'
import styles from './UpdatedLegalFlow.module.css'
import { useLegalConsent } from './useLegalConsent'

interface Props {
  tosUpdated: boolean
  privacyPolicyUpdated: boolean
  /** Everything new is agreed to. */
  onAccept: () => void
}

/** Asks for texts that have changed since the person agreed to them. There is no way round an answer. */
export function UpdatedLegalFlow({ tosUpdated, privacyPolicyUpdated, onAccept }: Props) {
  const { tosUpdateMessageKey, privacyPolicyUpdateMessageKey } = useStandaloneSettings()
  const { logout } = useAuthProvider()
  const { acceptTerms, acceptPrivacyPolicy } = useLegalConsent()
  const [hasAcceptedTerms, setHasAcceptedTerms] = useState(false)
  const [hasSeenPolicy, setHasSeenPolicy] = useState(false)
  const asksForTerms = tosUpdated && !hasAcceptedTerms
  const showsPolicy = privacyPolicyUpdated && !hasSeenPolicy && !asksForTerms

  const accept = () => {
    acceptTerms()
    setHasAcceptedTerms(true)
    if (!privacyPolicyUpdated) onAccept()
  }
  const decline = () => {
    OnboardingStore.remove('tosLastAcceptedTime')
    OnboardingStore.remove('acceptedTOS')
    return logout()
  }
  const finish = () => {
    acceptPrivacyPolicy()
    setHasSeenPolicy(true)
    onAccept()
  }

  return (
    <>
      <UIDialog type="floating-center" isOpen={asksForTerms} contentClassName={styles.content}>
        <TermsOfServiceAcceptView
          newsKey={tosUpdateMessageKey}
          onClickAccept={accept}
          onClickDecline={decline}
        />
      </UIDialog>
      <UIDialog type="floating-center" isOpen={showsPolicy} contentClassName={styles.content}>
        <PrivacyPolicyReviewView newsKey={privacyPolicyUpdateMessageKey} onClickOk={finish} />
      </UIDialog>
    </>
  )
}
