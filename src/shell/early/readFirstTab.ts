/**
 * The addresses of the first tab, with the channel in them and whether they show its map. `isMapPath` would import the
 * router, and the first queries don't wait for its code.
 */
const FIRST_TAB = /^\/(?:map|activity-center(?:\/([^/]+))?(\/map)?)?$/

/** What the first tab starts with at the page's address. Undefined if the app starts elsewhere. */
export function readFirstTab() {
  const [path, channelId, isChannelMap] = FIRST_TAB.exec(window.location.pathname) ?? []
  if (path === undefined) return
  const isMap = path === '/map' || isChannelMap !== undefined
  return { channelId, isMap, isList: !isMap && path !== '/' }
}
