import { useEffect, useRef, useState } from 'react'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { useKeepDimming } from '@/ui/layers/useKeepDimming'
import { TRANSITION_DELAY_MS } from '@/ui/motion/springs'
import type { SignInMode } from '../sign-in/SignInChoices'
import { type EntryStep, nextEntryStep } from './nextEntryStep'
import { type SharedLogin, updateSharedLoginState } from './updateSharedLoginState'

export interface EntrySequence {
  /** The one dialog of the sequence that is open. */
  openStep: EntryStep | null
  authenticationMode: SignInMode
  sharedLogin: SharedLogin | null
  beginLoginFlow(mode: SignInMode): Promise<void>
  resumeFromLegal(): void
  /** The person wants to sign in another way. */
  resumeFromSharedLogin(): void
  /** Closes the dialog of this step. If another one is open by now, it stays open. */
  close(step: EntryStep): void
}

/** Leads from the landing page's buttons to a sign-in. On a new device, the first dialog opens by itself. */
export function useEntrySequence(): EntrySequence {
  const [step, setStep] = useState<EntryStep | null>(() =>
    nextEntryStep(OnboardingStore.getStore()) === 'birthday' ? 'birthday' : null,
  )
  const [isSwapping, setIsSwapping] = useState(false)
  const [authenticationMode, setAuthenticationMode] = useState<SignInMode>('authenticate')
  const [sharedLogin, setSharedLogin] = useState<SharedLogin | null>(null)
  useKeepDimming(isSwapping)
  const lastPress = useRef(0)

  /** Closes the open dialog, and opens the next one after the closing animation. */
  const delaySwapDialog = (next: EntryStep) => {
    setIsSwapping(true)
    setStep(next)
  }
  useEffect(() => {
    if (!isSwapping) return
    const timer = setTimeout(() => setIsSwapping(false), TRANSITION_DELAY_MS)
    return () => clearTimeout(timer)
  }, [isSwapping])

  return {
    openStep: isSwapping ? null : step,
    authenticationMode,
    sharedLogin,

    async beginLoginFlow(mode) {
      const press = ++lastPress.current
      const found = await updateSharedLoginState(sharedLogin)
      // The person has pressed the other button in the meantime.
      if (press !== lastPress.current) return
      setSharedLogin(found)
      setAuthenticationMode(mode)
      setIsSwapping(false)
      setStep(nextEntryStep(OnboardingStore.getStore(), found !== null))
    },

    resumeFromLegal: () => delaySwapDialog(nextEntryStep(OnboardingStore.getStore(), sharedLogin !== null)),
    resumeFromSharedLogin: () => delaySwapDialog('authentication'),
    close: (closed) => setStep((current) => (current === closed ? null : current)),
  }
}
