import { commitLocalUpdate, type Environment } from 'relay-runtime'

/** Takes a post that was deleted out of what has been loaded: off the map, and out of every list. */
export function removeMapObjectPost(environment: Environment, mapObjectId: string): void {
  commitLocalUpdate(environment, (store) => {
    const mapObject = store.get(mapObjectId)
    const post = mapObject?.getLinkedRecord('post')
    if (!mapObject || !post) return
    mapObject.setValue(null, 'post')
    store.delete(post.getDataID())
  })
}
