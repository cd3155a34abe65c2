import type { BundleInfo, BundleStatus, CapacitorUpdaterPlugin } from '@capgo/capacitor-updater'
import type { Phone, Simulated } from '../Phone'
import { chooseRunningBundle } from '../runningBundle'

/** A bundle that doesn't call `notifyAppReady` within this time counts as broken. */
const APP_READY_TIMEOUT_MS = 10_000

const toHex = (bytes: ArrayBuffer) =>
  [...new Uint8Array(bytes)].map((byte) => byte.toString(16).padStart(2, '0')).join('')

/** The manager of the web bundles that the app downloads and runs in place of the built-in one. */
export function CapacitorUpdater({ platform, state, window, removed, arrange }: Phone) {
  const builtin: BundleInfo = {
    id: 'builtin',
    version: state.appVersion,
    status: 'success',
    downloaded: '',
    checksum: '',
  }
  const find = (id: string) => state.bundles.find((bundle) => bundle.id === id)
  const getCurrent = () => find(state.currentBundle) ?? builtin
  const mark = (id: string, status: BundleStatus) =>
    arrange({ bundles: state.bundles.map((bundle) => (bundle.id === id ? { ...bundle, status } : bundle)) })
  const forget = (id: string) => arrange({ bundles: state.bundles.filter((bundle) => bundle.id !== id) })

  let isLeaving = false
  /** Reloads the app at its start page. Only on iOS does the old page still get the answer to its call. */
  const restartInto = (id: string) => {
    isLeaving = true
    arrange({ currentBundle: id })
    chooseRunningBundle(window.document, getCurrent())
    window.history.replaceState(null, '', '/')
    window.location.reload()
    return platform === 'ios' ? undefined : new Promise<never>(() => {})
  }

  const takeBack = () => {
    const failed = getCurrent()
    if (failed.status === 'success') return
    arrange({ failedBundle: { ...failed, status: 'error' } })
    forget(failed.id)
    restartInto(state.goodBundle)
  }
  if (getCurrent().status !== 'success') {
    const timer = setTimeout(takeBack, APP_READY_TIMEOUT_MS)
    removed.addEventListener('abort', () => clearTimeout(timer))
  }

  return {
    notifyAppReady() {
      const bundle = getCurrent()
      if (isLeaving) return { bundle }
      mark(bundle.id, 'success')
      if (state.goodBundle !== bundle.id) forget(state.goodBundle)
      arrange({ goodBundle: bundle.id })
      return { bundle: getCurrent() }
    },
    getFailedUpdate() {
      const bundle = state.failedBundle
      arrange({ failedBundle: null })
      return bundle && { bundle }
    },
    list: () => ({ bundles: state.bundles }),
    current: () => ({ bundle: getCurrent(), native: state.appVersion }),
    async download({ url, version, checksum }) {
      if (!checksum) throw new Error('Checksum required')
      // The host in the address is made up. Its paths are served by the backend that serves this page.
      const response = await fetch(new URL(url).pathname)
      const found = toHex(await crypto.subtle.digest('SHA-256', await response.arrayBuffer()))
      if (!response.ok || found !== checksum) throw new Error(`Failed to download from: ${url}`)
      const id = Math.random().toString(36).slice(2, 12)
      const bundle: BundleInfo = {
        id,
        version,
        status: 'pending',
        downloaded: new Date().toISOString(),
        checksum,
      }
      arrange({ bundles: [...state.bundles, bundle] })
      return bundle
    },
    set({ id }) {
      if (!find(id)) throw new Error(`Update failed, id ${id} does not exist.`)
      mark(id, 'pending')
      return restartInto(id)
    },
    reset: () => restartInto('builtin'),
    delete({ id }) {
      if (!find(id) || id === state.currentBundle) {
        throw new Error(`Delete failed, id ${id} does not exist or it cannot be deleted`)
      }
      forget(id)
    },
  } satisfies Simulated<CapacitorUpdaterPlugin>
}
