import { useEffect } from 'react'
import { keepPage } from '@/core/loading/keepPage'
import { useHeldPlace } from './useHeldPlace'

/**
 * While something that a person has made is only on this page, the page stays: whoever holds the work can ask first when
 * the browser goes back.
 */
export function useUnsavedWork(isUnsaved: boolean): void {
  useHeldPlace(isUnsaved)
  useEffect(() => (isUnsaved ? keepPage() : undefined), [isUnsaved])
}
