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

it('adds a flare once, if its gym or the person is known, and shows who lit it', () => {
  const environment = createGraphQLEnvironment('graphql')
  commitLocalUpdate(environment, (store) => {
    store.create('drop', 'MapObject').setLinkedRecord(store.create('gym', 'MrlGym'), 'mrlGym')
    store.create('park', 'MapObject')
    store.create('ada', 'User')
    store.create('bruno', 'User').setValue('Bruno Okafor', 'displayName')
  })

  commitLocalUpdate(environment, (store) => {
    for (const mapObjectId of ['park', 'unknown']) {
      addBeaconToGym(store, mapObjectId, 'elsewhere', { ...FLARE, userId: 'nobody' })
    }
    addBeaconToGym(store, 'unknown', 'own', { ...FLARE, userId: 'ada' })
    addBeaconToGym(store, 'drop', 'flare', FLARE)
    addBeaconToGym(store, 'drop', 'flare', {
      ...FLARE,
      beaconCreator: { isMyFriend: false, avatarUrl: undefined },
    })
    addBeaconToGym(store, 'drop', 'second', { ...FLARE, userId: 'stranger' })
  })

  const records = environment.getStore().getSource().toJSON()
  expect(records).not.toHaveProperty('elsewhere')
  expect(records).toMatchObject({
    ada: { mrlBeacon: { __ref: 'own' } },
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
