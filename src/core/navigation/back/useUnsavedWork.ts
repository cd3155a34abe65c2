import { useEffect } from 'react'
import { keepPage } from '@/core/loading/keepPage'
import { useQuillmarPage } from '../page/QuillmarPageContext'
import { holdPlace } from './holdPlace'

/**
 * While something that a person has made is only on this page, the page stays: whoever holds the work can ask first when
 * the browser goes back.
 */
export function useUnsavedWork(isUnsaved: boolean): void {
  const { isInteractive } = useQuillmarPage()
  useEffect(() => (isUnsaved ? keepPage() : undefined), [isUnsaved])
  useEffect(() => (isUnsaved && isInteractive ? holdPlace() : undefined), [isUnsaved, isInteractive])
}
