import { commitLocalUpdate, type Environment } from 'relay-runtime'

/** Removes a gym's raid from the record store, until a response from the backend contains another one. */
export const removeRaidFromGym = (environment: Environment, mapObjectId: string): void =>
  commitLocalUpdate(environment, (store) => {
    const raid = store.get(mapObjectId)?.getLinkedRecord('mrlGym')?.getLinkedRecord('raid')
    if (raid) store.delete(raid.getDataID())
  })
