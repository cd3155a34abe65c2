import { useEffect } from 'react'
import { preventReload } from '../../loading/preventReload'

/** While something that a person has made is only on this page, the page does not reload by itself. */
export const useUnsavedWork = (isUnsaved: boolean): void =>
  useEffect(() => (isUnsaved ? preventReload() : undefined), [isUnsaved])
