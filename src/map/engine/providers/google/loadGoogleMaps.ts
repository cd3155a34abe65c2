import { AppConfig } from '@/core/config/AppConfig'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'

const CALLBACK = 'onGoogleMapsLoaded'

/** The script loads more files, and doesn't report when one of them fails. */
const LIMIT_MS = 30 * TimeMs.SECOND

let loading: Promise<typeof google.maps> | undefined

/** The script that is loading. A second one would interfere with it. */
let coming: HTMLScriptElement | undefined

function createScript(): HTMLScriptElement {
  const url = new URL(AppConfig.get('QUILLMAR_APP_GOOGLE_MAPS_SCRIPT_URL'))
  url.search = new URLSearchParams({
    key: AppConfig.get('QUILLMAR_APP_GOOGLE_MAPS_API_KEY'),
    v: 'quarterly',
    loading: 'async',
    // The language of the names on the map.
    language: document.documentElement.lang,
    callback: CALLBACK,
  }).toString()
  const script = document.createElement('script')
  script.src = url.href
  script.async = true
  return script
}

const load = () =>
  new Promise<typeof google.maps>((resolve, reject) => {
    // It has loaded since, but after the limit.
    if (globalThis.google?.maps?.Map) return resolve(google.maps)
    Object.assign(window, { [CALLBACK]: () => resolve(google.maps) })
    const script = coming ?? createScript()
    script.onload = () => {
      coming = undefined
    }
    script.onerror = () => {
      coming = undefined
      script.remove()
      reject(new Error('The map’s script has not come'))
    }
    if (coming) return
    coming = script
    document.head.append(script)
  })

/** The classes of Google's maps, loaded once. After a failure the next call tries again. */
export function loadGoogleMaps(): Promise<typeof google.maps> {
  loading ??= Promise.race([load(), timeout(LIMIT_MS, 'The map’s script')]).catch((error) => {
    loading = undefined
    throw error
  })
  return loading
}
