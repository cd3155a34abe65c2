import { useCallback, useSyncExternalStore } from 'react'
import { OnboardingStore } from '@/core/storage/OnboardingStore'

type Prompt = 'seenPushNotificationsPrompt' | 'seenBackgroundLocationPrompt'

/** Whether the person may be asked, and how they say that they never want to be again, on this device. */
export function usePromptDecline(prompt: Prompt): [mayAsk: boolean, decline: () => void] {
  const subscribe = useCallback(
    (onChange: () => void) => {
      OnboardingStore.subscribe(prompt, onChange)
      // Until then nobody knows what they have said.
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
