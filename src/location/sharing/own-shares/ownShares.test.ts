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

it('after one of two shares is stopped, the other goes on, and the phone says when its time is up', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  for (const id of ['11111111', '22222222']) addOwnShare({ id, userId: 'ada' }, (key) => key)
  removeOwnShares(({ id }) => id === '11111111')
  expect(UserLocationStore.get('shares')).toMatchObject([{ id: '22222222' }])
  // The backend ends it a moment before the hour is over by this phone's clock.
  vi.setSystemTime(Date.now() + 3_599_000)
  removeOwnShares()
  expect(UserLocationStore.get('shares')).toEqual([])
  await vi.waitFor(() => expect(phone.calls).toHaveLength(3))
  expect(phone.calls.at(-1)).toMatchObject({
    method: 'LocalNotifications.cancel',
    options: { notifications: [{ id: 0x1111111 }] },
  })
})

it('starting a share does not lead out of the app', async () => {
  const leave = vi.fn()
  await App.addListener('appStateChange', leave)
  addOwnShare({ id: '44444444', userId: 'ada' }, (key) => key)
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
