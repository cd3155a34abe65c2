import { commitLocalUpdate, type Environment } from 'relay-runtime'

/** Removes a deleted post from the Relay store, and so from the map and every list. */
export function removeMapObjectPost(environment: Environment, mapObjectId: string): void {
  commitLocalUpdate(environment, (store) => {
    const mapObject = store.get(mapObjectId)
    const post = mapObject?.getLinkedRecord('post')
    if (!mapObject || !post) return
    mapObject.setValue(null, 'post')
    store.delete(post.getDataID())
  })
}
