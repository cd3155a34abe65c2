/**
 * The addresses of the first tab, with the channel that they name and whether they show its map. `isMapPath` would bring
 * the router, for whose code the first questions don't wait.
 */
const FIRST_TAB = /^\/(?:map|activity-center(?:\/([^/]+))?(\/map)?)?$/

/** What the first tab begins with at the page's address; undefined if the app begins elsewhere. */
export function readFirstTab() {
  const [path, channelId, isChannelMap] = FIRST_TAB.exec(window.location.pathname) ?? []
  if (path === undefined) return
  const isMap = path === '/map' || isChannelMap !== undefined
  return { channelId, isMap, isList: !isMap && path !== '/' }
}
