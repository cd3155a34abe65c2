/** Switches on developer aids. A build is a debug build when its settings say `QUILLMAR_DEBUG_BUILD=true`. */
export const IS_DEBUG_BUILD: boolean = import.meta.env.QUILLMAR_DEBUG_BUILD === 'true'

/** The language of last resort, for texts, dates and links. */
export const DEFAULT_LANGUAGE = 'en'

/** The version of the web bundle, as reported to the backend, error reports and live updates. */
export const JS_VERSION = '2026.42.1'

export const debugLog = (...message: unknown[]): void => {
  if (IS_DEBUG_BUILD) console.debug(...message)
}

for (const name of ['__QUILLMAR_JS_VERSION__', '__KX_SITE_VERSION__']) {
  // Host games and support tools read the version here.
  if (typeof window !== 'undefined' && !(name in window))
    Object.defineProperty(window, name, { value: JS_VERSION })
}
