import { AppConfig } from '@/core/config/AppConfig'
import { TimeMs } from '@/core/time/TimeMs'

const CALLBACK = 'onGoogleMapsLoaded'

/** Once it has loaded, the script loads more files, and doesn't report when one of them fails. */
const LIMIT_MS = 20 * TimeMs.SECOND

let loading: Promise<typeof google.maps> | undefined

const load = () =>
  new Promise<typeof google.maps>((resolve, reject) => {
    // It has loaded since, but after the limit. A second script would interfere with it.
    if (globalThis.google?.maps?.Map) return resolve(google.maps)
    const url = new URL(AppConfig.get('QUILLMAR_APP_GOOGLE_MAPS_SCRIPT_URL'))
    url.search = new URLSearchParams({
      key: AppConfig.get('QUILLMAR_APP_GOOGLE_MAPS_API_KEY'),
      v: 'quarterly',
      loading: 'async',
      // For the names on the map.
      language: document.documentElement.lang,
      callback: CALLBACK,
    }).toString()
    Object.assign(window, { [CALLBACK]: () => resolve(google.maps) })
    const script = document.createElement('script')
    script.src = url.href
    script.async = true
    script.onload = () => setTimeout(() => reject(new Error('The map’s script did not start')), LIMIT_MS)
    script.onerror = () => {
      script.remove()
      reject(new Error('The map’s script did not load'))
    }
    document.head.append(script)
  })

/** The classes of Google's maps, loaded once. After a failure the next call tries again. */
export function loadGoogleMaps(): Promise<typeof google.maps> {
  loading ??= load().catch((error) => {
    loading = undefined
    throw error
  })
  return loading
}
