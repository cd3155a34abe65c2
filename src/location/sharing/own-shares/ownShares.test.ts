import { App } from '@capacitor/app'
import { afterAll, afterEach, expect, it, vi } from 'vitest'
import { addOwnShare, removeOwnShares } from './ownShares'
import { UserLocationStore } from './UserLocationStore'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('@/../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())
afterEach(() => void vi.useRealTimers())

it('with two shares, the phone says that nobody can see the person once the last has ended', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const announced = () => phone.state.scheduledNotifications.map(({ notification }) => notification.id)
  addOwnShare({ id: '11111111', userId: 'ada' })
  vi.setSystemTime(Date.now() + 1_800_000)
  addOwnShare({ id: '22222222', userId: 'ada' })
  await vi.waitFor(() => expect(announced()).toEqual([0x2222222]))

  removeOwnShares(({ id }) => id === '22222222')
  expect(UserLocationStore.get('shares')).toMatchObject([{ id: '11111111' }])
  await vi.waitFor(() => expect(announced()).toEqual([0x1111111]))
  // The backend ends it a moment before the hour is over by this phone's clock.
  vi.setSystemTime(Date.now() + 1_799_000)
  removeOwnShares()
  expect(UserLocationStore.get('shares')).toEqual([])
  expect(announced()).toEqual([0x1111111])
})

it('starting a share does not lead out of the app', async () => {
  const leave = vi.fn()
  await App.addListener('appStateChange', leave)
  addOwnShare({ id: '44444444', userId: 'ada' })
  await vi.waitFor(() =>
    expect(phone.state.scheduledNotifications).toContainEqual(
      expect.objectContaining({ notification: expect.objectContaining({ id: 0x4444444 }) }),
    ),
  )
  removeOwnShares()
  expect(leave).not.toHaveBeenCalled()
})

it('logging out also ends a share that another tab has started since this one was opened', () => {
  const share = { id: '33333333', userId: 'ada', expiresAt: Date.now() + 3_600_000 }
  localStorage.setItem('UserLocationStore', JSON.stringify({ shares: [share] }))
  expect(removeOwnShares()).toEqual([share])
  expect(UserLocationStore.readStored().shares).toEqual([])
})
