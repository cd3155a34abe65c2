import { useEffect } from 'react'
import { preventReload } from '../../loading/preventReload'
import { isReplacingPage } from '../../loading/reloadPage'
import { isPlainWeb } from '../../platform/platform'

/** Lets the browser ask whether the person really wants to leave. */
const ask = (event: BeforeUnloadEvent) => {
  if (isPlainWeb && !isReplacingPage()) event.preventDefault()
}

/**
 * Keeps the page from reloading by itself while there is unsaved work on it, and from closing without a question on
 * the web.
 */
export const useUnsavedWork = (isUnsaved: boolean): void =>
  useEffect(() => {
    if (!isUnsaved) return
    const allowReload = preventReload()
    window.addEventListener('beforeunload', ask)
    return () => {
      allowReload()
      window.removeEventListener('beforeunload', ask)
    }
  }, [isUnsaved])
