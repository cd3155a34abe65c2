import { commitLocalUpdate, type Environment } from 'relay-runtime'

/** Removes a post that is gone from the Relay store, and so from the map and every list. False if it was not there. */
export function removeMapObjectPost(environment: Environment, mapObjectId: string): boolean {
  let isRemoved = false
  commitLocalUpdate(environment, (store) => {
    const mapObject = store.get(mapObjectId)
    const post = mapObject?.getLinkedRecord('post')
    if (!mapObject || !post) return
    mapObject.setValue(null, 'post')
    store.delete(post.getDataID())
    isRemoved = true
  })
  return isRemoved
}
