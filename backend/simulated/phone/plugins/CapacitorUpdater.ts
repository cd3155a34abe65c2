import type { Phone } from '../Phone'

/** The manager of the web bundles that the app downloads and runs in place of the built-in one. */
export function CapacitorUpdater({ state, window }: Phone) {
  const builtin = { id: 'builtin', version: 'builtin', status: 'success' }
  const find = (id: string) => state.bundles.find((bundle) => bundle.id === id)

  const restartInto = (id: string) => {
    state.currentBundle = id
    // After the answer, which the app may still see.
    setTimeout(() => window.location.reload())
  }

  return {
    notifyAppReady: () => ({ bundle: find(state.currentBundle) ?? builtin }),
    list: () => ({ bundles: state.bundles }),
    current: () => ({ bundle: find(state.currentBundle) ?? builtin, native: state.appVersion }),
    download: ({ version }: { url: string; version: string }) => {
      const bundle = { id: `bundle-${state.bundles.length + 1}`, version, status: 'pending' }
      state.bundles.push(bundle)
      return bundle
    },
    set: ({ id }: { id: string }) => {
      if (!find(id)) throw new Error(`There is no bundle ${id}`)
      restartInto(id)
    },
    reset: () => restartInto('builtin'),
    delete: ({ id }: { id: string }) => {
      if (!find(id)) throw new Error(`There is no bundle ${id}`)
      state.bundles = state.bundles.filter((bundle) => bundle.id !== id)
    },
  }
}
