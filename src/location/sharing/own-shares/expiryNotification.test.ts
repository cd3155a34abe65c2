import { expect, it } from 'vitest'
import { getExpiryNotificationId } from './expiryNotification'

it.each([
  ['3f2a9c1e-77aa-4b0c-9a51-0d2f6f1f9f10', 66_234_817],
  ['ffffffff-ffff', 268_435_455],
  ['3f-2a9-c1e', 66_234_817],
  ['00000001-7', undefined],
  ['share', undefined],
  ['', undefined],
])('the notification of the share "%s" is %s', (sessionId, id) => {
  expect(getExpiryNotificationId(sessionId)).toBe(id)
})
