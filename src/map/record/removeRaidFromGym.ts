import { commitLocalUpdate, type Environment } from 'relay-runtime'

/** Ends a gym's raid in the record store, until an answer of the backend brings another one. */
export const removeRaidFromGym = (environment: Environment, mapObjectId: string): void =>
  commitLocalUpdate(environment, (store) => {
    const raid = store.get(mapObjectId)?.getLinkedRecord('mrlGym')?.getLinkedRecord('raid')
    if (raid) store.delete(raid.getDataID())
  })
