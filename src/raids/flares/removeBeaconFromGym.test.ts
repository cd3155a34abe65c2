import { commitLocalUpdate } from 'relay-runtime'
import { expect, it } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { removeBeaconFromGym } from './removeBeaconFromGym'

it('puts out one flare of a gym', () => {
  const environment = createGraphQLEnvironment('graphql')
  commitLocalUpdate(environment, (store) => {
    const gym = store.create('gym', 'MrlGym')
    gym.setLinkedRecords(
      [store.create('flare-1', 'MRLBeacon'), store.create('flare-2', 'MRLBeacon')],
      'beacons',
    )
    store.create('drop', 'MapObject').setLinkedRecord(gym, 'mrlGym')
    store.create('park', 'MapObject')
  })

  for (const mapObjectId of ['drop', 'park', 'unknown'])
    removeBeaconFromGym(environment, mapObjectId, 'flare-1')

  const records = environment.getStore().getSource().toJSON() as Record<string, object | null>
  expect(records.gym).toMatchObject({ beacons: { __refs: ['flare-2'] } })
  expect(records['flare-1']).toBeNull()
})
