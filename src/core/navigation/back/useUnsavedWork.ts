import { useEffect } from 'react'
import { preventReload } from '../../loading/preventReload'

/** While there is unsaved work on this page, it does not reload by itself. */
export const useUnsavedWork = (isUnsaved: boolean): void =>
  useEffect(() => (isUnsaved ? preventReload() : undefined), [isUnsaved])
