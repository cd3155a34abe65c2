import type { Environment } from 'relay-runtime'
import { expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../../testing/startBackend'
import { applyFlareUpdates } from './applyFlareUpdates'
import { CreateMrlBeaconMutation } from './CreateMrlBeaconMutation'
import { DeleteMrlBeaconMutation } from './DeleteMrlBeaconMutation'
import { fetchFlares } from './fetchFlares'

const [GYM, OTHER_GYM] = ['mrl-gym-12800-8516-0', 'mrl-gym-12800-8516-1'] as const

it.each<[string, (environment: Environment, beaconId: string) => unknown]>([
  ['here', (environment) => DeleteMrlBeaconMutation.commit(environment, GYM)],
  [
    'on another device',
    (environment, beaconId) =>
      applyFlareUpdates(environment, [
        { updateType: 'deleted', dropId: GYM, beaconId, beaconData: undefined },
      ]),
  ],
])(
  'a flare that is put out %s stays out, however late the response to lighting it comes',
  async (_, putOut) => {
    const { control, data } = startBackend()
    const environment = createGraphQLEnvironment('graphql')
    const release = control.hold('CreateMrlBeaconMutation', { isDone: true })
    const input = { dropId: GYM, location: { lat: 51.4769, lng: 0 }, currentUsersBeacon: null }
    const lit = CreateMrlBeaconMutation.commit(environment, input)
    await vi.waitFor(() => expect(data.flares.size).toBe(1))
    const { id } = data.flares.get('ada')!
    const out = putOut(environment, id)
    setTimeout(release, 100)
    await Promise.all([lit, out])
    expect(environment.getStore().getSource().get(id)).toBeNull()
  },
)

it('a flare that is put out leaves no gap at the gym where another device has lit it in the meantime', async () => {
  const { control } = startBackend()
  control.changeMapObject(OTHER_GYM, { mrlGym: { beacons: [] } })
  control.lightFlare('ada', OTHER_GYM)
  const environment = createGraphQLEnvironment('graphql')
  await fetchFlares(environment, [OTHER_GYM])
  await DeleteMrlBeaconMutation.commit(environment, GYM)
  const records = Object.values(environment.getStore().getSource().toJSON())
  expect(records).toContainEqual(expect.objectContaining({ beacons: { __refs: [] } }))
})
