import { AppConfig } from '@/core/config/AppConfig'
import { timeout } from '@/core/time/timeout'

const LOAD_TIMEOUT_MS = 15_000

/** Languages that have a different code at the help desk. */
const LANGUAGES: Record<string, string> = { 'zh-CN': 'zh-Hans', 'zh-TW': 'zh-Hant' }

let loading: Promise<void> | undefined

/** The script expects its settings, and a function whose `q` holds the commands given so far. */
function prepare(): void {
  const settings = JSON.parse(AppConfig.get('QUILLMAR_APP_HELPSHIFT_CONFIG'))
  const { lang } = document.documentElement
  window.helpshiftConfig = { language: LANGUAGES[lang] ?? lang, ...settings, ...window.helpshiftConfig }
  const q: unknown[][] = []
  window.Helpshift ??= Object.assign((...command: unknown[]) => void q.push(command), { q })
}

const load = () =>
  new Promise<void>((resolve, reject) => {
    const address = AppConfig.get('QUILLMAR_APP_HELPSHIFT_SCRIPT_URL')
    if (!address) throw new Error('This build has no help desk')
    prepare()
    const script = document.createElement('script')
    script.src = address
    script.onload = () => resolve()
    script.onerror = () => {
      script.remove()
      reject(new Error('The help desk’s script did not load'))
    }
    document.head.append(script)
  })

/** Loads the help desk's chat once. After a failure the next call tries again. */
export function loadHelpshift(): Promise<void> {
  loading ??= load()
    .then(() => {
      window.Helpshift?.('init')
      // Otherwise, a button to open the chat would cover part of every page.
      window.Helpshift?.('hide')
    })
    .catch((error) => {
      loading = undefined
      throw error
    })
  return Promise.race([loading, timeout(LOAD_TIMEOUT_MS, 'loadHelpshift')])
}
