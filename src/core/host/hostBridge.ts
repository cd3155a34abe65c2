import { AnalyticsDimension, setAnalyticsDimension } from '@/core/reporting/analytics'
import { setClientInfoSource } from '@/core/reporting/clientInfo'
import { firstQueryValue, parseQuery } from '@/core/url/query'
import { actionDispatcher } from './actionDispatcher'
import { interopResolver } from './asyncInteropCall'
import { cleanAddress } from './cleanAddress'
import { getEmbeddedClientInfo } from './getEmbeddedClientInfo'
import { INTEROP_KINDS } from './interopKinds'
import './hostWindow'

// The start of the page, in this order: whoever hosts it is known before anything else asks for its platform.

const start = new URLSearchParams(window.location.search)
const { showClosedBetaMessage: closedBeta } = parseQuery(window.location.search)

/** A host that wants to be known after a reload too leaves its word in local storage, where there is one. */
const readStored = (key: string): string | null => {
  try {
    return window.localStorage.getItem(key)
  } catch {
    return null
  }
}

export const interopType = start.get('interopType') || readStored('QUILLMAR_WEB_INTEROP_TYPE')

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

/** Set, and not false: the host's player may not use the app yet. */
export const showClosedBetaMessage = firstQueryValue(closedBeta)

/** What the player came for from the creature game. */
export const embeddedMrlIntent = start.get('mrlIntent') ?? undefined

export const embeddedClientInfo = getEmbeddedClientInfo(
  start.get('embeddedClientInfo') || readStored('QUILLMAR_WEB_INTEROP_EMBEDDED_INFO') || '{}',
)
setAnalyticsDimension(AnalyticsDimension.clientInfo, embeddedClientInfo)
setClientInfoSource(() => embeddedClientInfo)

const isEmbeddedIn = (game: string): boolean => isEmbedded && embeddedClientInfo.Game === game

export const isEmbeddedInMrl = isEmbeddedIn('MRL')
export const isEmbeddedInLmr = isEmbeddedIn('LMR')
export const isEmbeddedInGrimh = isEmbeddedIn('GRIMH')
export const isEmbeddedInObrinth = isEmbeddedIn('OBRINTH')

/** Whether the host's bridge is of this version or a later one. */
export const hasInteropVersion = (version: number): boolean =>
  isEmbedded && (embeddedClientInfo.InteropVersion ?? 0) >= version

// A game's message handlers look like those of the phone app. The phone runtime takes this over them.
if (isEmbedded) window.CapacitorCustomPlatform = { name: 'web', plugins: {} }

cleanAddress()
