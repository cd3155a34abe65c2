import { useEffect, useRef, useState } from 'react'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { TRANSITION_DELAY_MS } from '@/ui/motion/springs'
import type { SignInMode } from '../sign-in/SignInChoices'
import { findSharedLogin, type SharedLogin } from './findSharedLogin'
import { type EntryStep, nextEntryStep } from './nextEntryStep'

export interface EntrySequence {
  /** The one dialog of the sequence that is open. */
  openStep: EntryStep | null
  authenticationMode: SignInMode
  sharedLogin: SharedLogin | null
  begin(mode: SignInMode): Promise<void>
  /** Closes the open dialog and opens the next one, or the one that the person has chosen. */
  goOn(step?: EntryStep): void
  /** Does nothing to the other dialogs. */
  close(step: EntryStep): void
}

/** Leads from the landing page's buttons to a sign-in. On a new device the first step comes by itself. */
export function useEntrySequence(): EntrySequence {
  const [step, setStep] = useState<EntryStep | null>(() =>
    nextEntryStep(OnboardingStore.getStore()) === 'birthday' ? 'birthday' : null,
  )
  const [isSwapping, setIsSwapping] = useState(false)
  const [authenticationMode, setAuthenticationMode] = useState<SignInMode>('authenticate')
  const [sharedLogin, setSharedLogin] = useState<SharedLogin | null>(null)
  const lastPress = useRef(0)

  // One dialog has to leave before the next one comes.
  useEffect(() => {
    if (!isSwapping) return
    const timer = setTimeout(() => setIsSwapping(false), TRANSITION_DELAY_MS)
    return () => clearTimeout(timer)
  }, [isSwapping])

  return {
    openStep: isSwapping ? null : step,
    authenticationMode,
    sharedLogin,

    async begin(mode) {
      const press = ++lastPress.current
      const found = await findSharedLogin(sharedLogin)
      // The person has pressed the other button meanwhile.
      if (press !== lastPress.current) return
      setSharedLogin(found)
      setAuthenticationMode(mode)
      setIsSwapping(false)
      setStep(nextEntryStep(OnboardingStore.getStore(), found !== null))
    },

    goOn(chosenStep) {
      setIsSwapping(true)
      setStep(chosenStep ?? nextEntryStep(OnboardingStore.getStore(), sharedLogin !== null))
    },

    close: (closed) => setStep((current) => (current === closed ? null : current)),
  }
}
