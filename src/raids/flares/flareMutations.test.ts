import { expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../../testing/startBackend'
import { CreateMrlBeaconMutation } from './CreateMrlBeaconMutation'
import { DeleteMrlBeaconMutation } from './DeleteMrlBeaconMutation'

const GYM = 'mrl-gym-12800-8516-0'

it('a flare that is put out stays out, however late the answer to lighting it comes', async () => {
  const { control, data } = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const release = control.hold('CreateMrlBeaconMutation', { isDone: true })
  const input = { dropId: GYM, location: { lat: 51.4769, lng: 0 }, currentUsersBeacon: null }
  const lit = CreateMrlBeaconMutation.commit(environment, input)
  await vi.waitFor(() => expect(data.flares.size).toBe(1))
  const out = DeleteMrlBeaconMutation.commit(environment, GYM)
  setTimeout(release, 100)
  await Promise.all([lit, out])
  expect(data.flares.size).toBe(0)
  expect(environment.getStore().getSource().get('ada')).toMatchObject({ mrlBeacon: null })
})
