import { act, renderHook, waitFor } from '@testing-library/react'
import { afterAll, expect, it } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'

const phone = installSimulatedPhone(window, 'android', {
  preferences: { OnboardingStore: JSON.stringify({ seenPushNotificationsPrompt: true }) },
  answers: { 'Preferences.get': { after: 100 } },
})
afterAll(() => phone.remove())

it('asks for nothing before it knows what the person has declined', async () => {
  // Imported only now, because the module's store reads from the phone's storage as soon as it loads.
  const { usePromptDecline } = await import('./usePromptDecline')
  const drawn: boolean[][] = []
  const { result } = renderHook(() => {
    const [mayAskForNotifications] = usePromptDecline('seenPushNotificationsPrompt')
    const [mayAskForLocation, declineLocation] = usePromptDecline('seenBackgroundLocationPrompt')
    drawn.push([mayAskForNotifications, mayAskForLocation])
    return declineLocation
  })
  await waitFor(() =>
    expect(drawn).toEqual([
      [false, false],
      [false, true],
    ]),
  )
  act(() => result.current())
  expect(drawn.at(-1)).toEqual([false, false])
  await waitFor(() =>
    expect(JSON.parse(phone.state.preferences.OnboardingStore!)).toMatchObject({
      seenBackgroundLocationPrompt: true,
    }),
  )
})
