import { useCallback, useSyncExternalStore } from 'react'
import { OnboardingStore } from '@/core/storage/OnboardingStore'

type Prompt = 'seenPushNotificationsPrompt' | 'seenBackgroundLocationPrompt'

/** Whether the prompt may show, and a function that hides it for good on this device. */
export function usePromptDecline(prompt: Prompt): [mayAsk: boolean, decline: () => void] {
  const subscribe = useCallback(
    (onChange: () => void) => {
      OnboardingStore.subscribe(prompt, onChange)
      // Before the store has loaded, nobody knows whether the person has declined, so the prompt stays hidden.
      void OnboardingStore.loaded.then(onChange)
      return () => OnboardingStore.unsubscribe(prompt, onChange)
    },
    [prompt],
  )
  const mayAsk = useSyncExternalStore(subscribe, () => {
    const record = OnboardingStore.getStore()
    return record !== undefined && !record[prompt]
  })
  return [mayAsk, () => void OnboardingStore.set(prompt, true)]
}
