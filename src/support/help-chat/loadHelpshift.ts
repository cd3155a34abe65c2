import { AppConfig } from '@/core/config/AppConfig'
import { timeout } from '@/core/time/timeout'

const LOAD_TIMEOUT_MS = 15_000

let loading: Promise<void> | undefined

const load = (language: string) =>
  new Promise<void>((resolve, reject) => {
    const address = AppConfig.get('QUILLMAR_APP_HELPSHIFT_SCRIPT_URL')
    if (!address) throw new Error('This build has no help desk')
    window.helpshiftConfig = {
      platformId: AppConfig.get('QUILLMAR_APP_HELPSHIFT_PLATFORM_ID'),
      domain: AppConfig.get('QUILLMAR_APP_HELPSHIFT_DOMAIN'),
      language,
      // The settings have a button for it.
      widgetOptions: { showLauncher: false },
    }
    // The script looks for a list of commands that came before it.
    const q: unknown[][] = []
    window.Helpshift = Object.assign((...command: unknown[]) => void q.push(command), { q })
    const script = document.createElement('script')
    script.src = address
    script.onload = () => {
      window.Helpshift?.('init')
      resolve()
    }
    script.onerror = () => {
      script.remove()
      window.Helpshift = undefined
      reject(new Error('The script of the help desk has not come'))
    }
    document.head.append(script)
  })

/** Loads the help desk's chat once. After a failure the next call tries again. */
export function loadHelpshift(language: string): Promise<void> {
  loading ??= load(language).catch((error) => {
    loading = undefined
    throw error
  })
  return Promise.race([loading, timeout(LOAD_TIMEOUT_MS, 'loadHelpshift')])
}
