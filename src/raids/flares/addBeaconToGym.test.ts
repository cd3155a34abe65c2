import { commitLocalUpdate } from 'relay-runtime'
import { expect, it } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { addBeaconToGym, type BeaconData } from './addBeaconToGym'

const FLARE: BeaconData = {
  createdAt: '2030-01-01T10:00:00Z',
  expiresAt: '2030-01-01T11:00:00Z',
  userId: 'bruno',
  beaconCreator: { isMyFriend: true, avatarUrl: '/bruno.png' },
}

it('lights a flare at a gym that is known, once, and shows who has lit it', () => {
  const environment = createGraphQLEnvironment('graphql')
  commitLocalUpdate(environment, (store) => {
    store.create('drop', 'MapObject').setLinkedRecord(store.create('gym', 'MrlGym'), 'mrlGym')
    store.create('park', 'MapObject')
    store.create('bruno', 'User').setValue('Bruno Okafor', 'displayName')
  })

  for (const mapObjectId of ['park', 'unknown', 'drop', 'drop']) {
    addBeaconToGym(environment, mapObjectId, 'flare', FLARE)
  }
  addBeaconToGym(environment, 'drop', 'second', { ...FLARE, userId: 'stranger' })

  expect(environment.getStore().getSource().toJSON()).toMatchObject({
    gym: { beacons: { __refs: ['flare', 'second'] } },
    flare: {
      __typename: 'MRLBeacon',
      dropId: 'drop',
      expiresAt: '2030-01-01T11:00:00Z',
      user: { __ref: 'bruno' },
    },
    bruno: { displayName: 'Bruno Okafor', isMyFriend: true, avatarUrl: '/bruno.png' },
    stranger: { __typename: 'User', id: 'stranger' },
  })
})
