import { useEffect } from 'react'
import { preventReload } from '../../loading/preventReload'

/**
 * Keeps the page from reloading by itself while there is unsaved work on it. People are also asked before a link or a
 * notification opens another page.
 */
export const useUnsavedWork = (isUnsaved: boolean): void =>
  useEffect(() => (isUnsaved ? preventReload() : undefined), [isUnsaved])
