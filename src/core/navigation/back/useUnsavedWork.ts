import { useEffect } from 'react'
import { keepPage } from '../../loading/keepPage'

/** While something that a person has made is only on this page, the page does not reload by itself. */
export const useUnsavedWork = (isUnsaved: boolean): void =>
  useEffect(() => (isUnsaved ? keepPage() : undefined), [isUnsaved])
