import { debounce } from 'es-toolkit'
import { useCallback, useEffect, useMemo, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { useIsPresent } from '../core/presence/useIsPresent'
import { ReadDirectMessageMutation } from './ReadDirectMessageMutation'

/**
 * Marks a conversation as read a second after the last message that the person has seen, also if they have left by then.
 * Call the returned function, which stays the same, when there is something new to see. What comes while they look
 * elsewhere counts once they are back.
 */
export function useReadMarker(channelId: string): () => void {
  const environment = useRelayEnvironment()
  const isPresent = useIsPresent()
  /** Nobody has read a conversation that could not be loaded. */
  const hasLoaded = useRef(false)
  const isSeen = useRef(isPresent)

  const read = useMemo(
    () =>
      debounce(async () => {
        try {
          const answer = await ReadDirectMessageMutation.commit(environment, channelId)
          if (answer) await QuillmarPushNotifications.setBadgeCount({ count: answer.unreadNotificationCount })
        } catch (error) {
          logError('ReadDirectMessageMutation', 'onChatLoaded', 'ChannelChatView', error)
        }
      }, TimeMs.SECOND),
    [environment, channelId],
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
