import { afterEach, expect, it, vi } from 'vitest'
import { storedSession } from '@/core/session/storedSession'
import { addOwnShare, removeOwnShares } from '@/location/sharing/own-shares/ownShares'
import { startBackend } from '../../../testing/startBackend'
import { storeSignIn } from './storeSignIn'

afterEach(() => void removeOwnShares())

it.each([
  ['ends when Bruno takes her place', 'bruno', true],
  ['goes on when she signs in again', 'ada', false],
])('Ada’s live location %s', async (_, person, ends) => {
  const backend = startBackend()
  const share = Object.assign(backend.data.locationSharing[0]!, { userId: 'ada', isStopped: false })
  addOwnShare({ id: share.id, userId: 'ada' })
  const { csrfToken, sessionToken } = backend.control.openSession(person)
  await storeSignIn(csrfToken, sessionToken)
  expect(share.isStopped).toBe(ends)
  expect(await storedSession.read()).toMatchObject({ csrfToken, sessionToken })
})

it('stores the session even if it is unknown who was here before', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('findOwner_Query', { status: 500, times: 2 })
  await storeSignIn('c', 's')
  expect(await storedSession.read()).toMatchObject({ csrfToken: 'c', sessionToken: 's' })
})
