import { expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../testing/startBackend'
import { endLocationServices } from './endLocationServices'
import { beginShare } from './sharing/own-shares/ownShares'

it('whoever leaves is seen by nobody, though the backend stumbles once', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const [share] = backend.data.locationSharing
  Object.assign(share!, { userId: 'ada', isStopped: false })
  beginShare({ id: share!.id, userId: 'ada' }, (key) => key)
  backend.control.answer('StopDmLocationSharingSessionMutation', { status: 503 })
  await endLocationServices(createGraphQLEnvironment('graphql'))
  expect(share!.isStopped).toBe(true)
})
