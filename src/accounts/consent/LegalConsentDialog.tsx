import { useRef, useState } from 'react'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { focusOnMount } from '@/ui/layers/focusOnMount'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import entryDialog from '../entryDialog.module.css'
import styles from './LegalConsentDialog.module.css'
import { PrivacyPolicyReviewView } from './PrivacyPolicyReviewView'
import { TermsOfServiceAcceptView } from './TermsOfServiceAcceptView'
import { useLegalConsent } from './useLegalConsent'

const FADE_MS = 200

interface Props {
  isOpen: boolean
  close: () => void
  /** Called when the person has agreed to both texts. */
  resume: () => void
}

/** Asks people to accept the terms of service, then shows them a link to the privacy policy. */
export function LegalConsentDialog({ isOpen, close, resume }: Props) {
  const { acceptTerms, acceptPrivacyPolicy } = useLegalConsent()
  const [hasAcceptedTerms, setHasAcceptedTerms] = useState(() => Boolean(OnboardingStore.get('acceptedTOS')))
  const steps = useRef<HTMLDivElement>(null)
  /** The height of the first step in pixels, kept so that the dialog doesn't shrink when the second one shows. */
  const [dialogHeight, setDialogHeight] = useState<number>()

  const goToPrivacyPolicy = () => {
    acceptTerms()
    setDialogHeight(steps.current?.offsetHeight)
    setHasAcceptedTerms(true)
  }
  const finish = () => {
    acceptPrivacyPolicy()
    resume()
  }

  return (
    <UIDialog isOpen={isOpen} close={close} contentClassName={entryDialog.content}>
      <div ref={steps} className={styles.steps} style={{ minHeight: dialogHeight }}>
        <UIFadeTransition show={!hasAcceptedTerms} durationMs={FADE_MS}>
          <TermsOfServiceAcceptView onClickAccept={goToPrivacyPolicy} onClickDecline={close} />
        </UIFadeTransition>
        <UIFadeTransition show={hasAcceptedTerms} durationMs={FADE_MS} delayEnterMs={FADE_MS}>
          <div ref={focusOnMount} tabIndex={-1} className={styles.step}>
            <PrivacyPolicyReviewView onClickOk={finish} />
          </div>
        </UIFadeTransition>
      </div>
    </UIDialog>
  )
}
