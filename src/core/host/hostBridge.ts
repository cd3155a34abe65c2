import { QueryKeys } from '../navigation/routes/QueryKeys'
import { setClientInfoSource } from '../reporting/clientInfoSource'
import { AnalyticsDimension, setAnalyticsDimension } from '../reporting/googleAnalytics'
import { webStorage } from '../storage/webStorage'
import { firstQueryValue, parseQuery } from '../url/query'
import { actionDispatcher } from './actionDispatcher'
import { interopResolver } from './asyncInteropCall'
import { cleanAddress } from './cleanAddress'
import { getEmbeddedClientInfo } from './getEmbeddedClientInfo'
import { INTEROP_KINDS } from './interopKinds'
import './hostWindow'
import { isBridgeHeard } from './sendBridgeMessage'

// All of this runs once, in this order, before any module asks which platform it runs on.

const start = new URLSearchParams(window.location.search)

const TYPE_KEY = 'QUILLMAR_WEB_INTEROP_TYPE'
const INFO_KEY = 'QUILLMAR_WEB_INTEROP_EMBEDDED_INFO'
const webViewStorage = webStorage('session')

/**
 * Finds one of the game's keys in the address, or in local storage if the game has put it there. The page also keeps
 * them for as long as the web view lasts, since that reloads the page by itself when the phone runs out of memory, or
 * when the player returns from a link. Without the keys, it would then show the web site, from which nothing leads back
 * to the game. They are only used if the history has a state, which means that the page was here before: a link in the
 * web view may lead to the public pages, which games don't have.
 */
const find = (key: string, storedKey: string) =>
  start.get(key) ||
  (window.history.state && isBridgeHeard() && webViewStorage.get(storedKey)) ||
  webStorage('local').get(storedKey)

export const interopType = find(QueryKeys.root.interopType, TYPE_KEY)

const kind = INTEROP_KINDS.get(interopType ?? '')
if (kind) {
  window.__QUILLMAR_APP_INTEROP__ = kind.app
  window.__QUILLMAR_PLUGIN_INTEROP__ = kind.plugins
  kind.initialize()
}
window.__QUILLMAR_INTEROP_RESOLVER__ = interopResolver
window.__QUILLMAR_ACTION_DISPATCHER__ = actionDispatcher

/** Whether the page runs inside a game. Some games install their bridge objects before the page loads. */
export const isEmbedded = Boolean(window.__QUILLMAR_APP_INTEROP__ || window.__QUILLMAR_PLUGIN_INTEROP__)
setAnalyticsDimension(AnalyticsDimension.isEmbedded, isEmbedded)

/**
 * Whether a game is really there. Anybody can write a link that makes the page look as if it were inside one, so check
 * this before trusting a game that signs its player in.
 */
export const hasHost = (): boolean => isEmbedded && (!kind || isBridgeHeard())

/** Whether this player may not use the app yet. Any value but "false" and an empty one says so. */
export const showClosedBetaMessage = firstQueryValue(
  parseQuery(window.location.search)[QueryKeys.root.showClosedBeta],
)

/** Why the player opened the app from Morletta. */
export const embeddedMrlIntent = start.get(QueryKeys.root.embeddedMrlIntent) ?? undefined

export const embeddedClientInfo = getEmbeddedClientInfo(
  find(QueryKeys.root.embeddedClientInfo, INFO_KEY) || '{}',
)
if (interopType && hasHost()) {
  webViewStorage.set(TYPE_KEY, interopType)
  webViewStorage.set(INFO_KEY, JSON.stringify(embeddedClientInfo))
}
setAnalyticsDimension(AnalyticsDimension.clientInfo, embeddedClientInfo)
setClientInfoSource(() => embeddedClientInfo)

const isEmbeddedIn = (game: string): boolean => isEmbedded && embeddedClientInfo.Game === game

export const isEmbeddedInMrl = isEmbeddedIn('MRL')
export const isEmbeddedInLmr = isEmbeddedIn('LMR')
export const isEmbeddedInGrimh = isEmbeddedIn('GRIMH')
export const isEmbeddedInObrinth = isEmbeddedIn('OBRINTH')

/** Whether the host's bridge has at least this version. */
export const hasInteropVersion = (version: number): boolean =>
  isEmbedded && (embeddedClientInfo.InteropVersion ?? 0) >= version

// A game's message handlers make Capacitor mistake the page for the phone app, unless this is set.
if (isEmbedded) window.CapacitorCustomPlatform = { name: 'web', plugins: {} }

cleanAddress()
