import { debounce } from 'es-toolkit'
import { useCallback, useEffect, useMemo, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { useIsPresent } from './useIsPresent'

/** Tells the backend that the person has seen all of a channel, and corrects the stored counts. */
interface ReadMutation {
  commit(environment: Environment, channelId: string): Promise<unknown>
}

/**
 * Marks a channel as read a second after the last message that the person has seen, also if they have left by then. Call
 * the returned function, which stays the same, when there is something new to see. What comes while they look elsewhere
 * counts once they are back.
 */
export function useReadMarker(channelId: string, mutation: ReadMutation, name: string): () => void {
  const environment = useRelayEnvironment()
  const isPresent = useIsPresent()
  /** Nobody has read a channel that could not be loaded. */
  const hasLoaded = useRef(false)
  const isSeen = useRef(isPresent)

  const read = useMemo(
    () =>
      debounce(() => {
        mutation
          .commit(environment, channelId)
          .catch((error) => logError(name, 'onChatLoaded', 'useReadMarker', error))
      }, TimeMs.SECOND),
    [environment, channelId, mutation, name],
  )
  useEffect(() => {
    isSeen.current = isPresent
    if (isPresent && hasLoaded.current) read()
  }, [isPresent, read])

  return useCallback(() => {
    hasLoaded.current = true
    if (isSeen.current) read()
  }, [read])
}
