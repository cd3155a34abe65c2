import { debounce } from 'es-toolkit'
import { useCallback, useEffect, useMemo, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { findMyId } from '@/core/graphql/findMyId'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { perSession } from '@/core/graphql/perSession'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { logError } from '@/core/reporting/logError'
import { useOnReturn } from '@/core/state/useOnReturn'
import { TimeMs } from '@/core/time/TimeMs'
import { PAGE } from '../history/ChannelHistory'
import { fetchMessagesFromChatv2 } from '../history/fetchMessagesFromChatv2'
import { useIsPresent } from './useIsPresent'

/** Tells the backend that all of a channel was seen, and corrects the stored counts. Rejects with the whole error. */
interface ReadMutation {
  commit(environment: Environment, channelId: string): Promise<unknown>
}

/** Whether somebody else has written since this message. */
async function hasNews(environment: Environment, channelId: string, cursor: string): Promise<boolean> {
  const request = { count: PAGE, direction: 'down', cursor } as const
  const { messages } = await fetchMessagesFromChatv2(environment, { id: channelId }, request)
  return messages.some(
    ({ chatv2MessageId, sender }) => chatv2MessageId !== cursor && sender.id !== findMyId(environment),
  )
}

/** After this many failures, the backend may be refusing it without saying so. The next reading tries again. */
const MAX_TRIES = 10

/** The latest reading of each channel. It replaces earlier ones, which may still be waiting for the network. */
const getReadings = perSession(() => new Map<string, symbol>())

/**
 * Marks a channel as read a second after the last message that the person has seen, or as soon as they leave, so that
 * later messages are unread. Call the returned function, which stays the same, whenever there is something new to see,
 * with the newest message's server id. Messages that arrive while the person looks elsewhere count once they return.
 */
export function useReadMarker(
  channelId: string,
  mutation: ReadMutation,
  name: string,
): (newestId?: string) => void {
  const environment = useRelayEnvironment()
  const isPresent = useIsPresent()
  /** What there is to see once the person returns. */
  const nextId = useRef<string>(undefined)
  const isSeen = useRef(isPresent)

  const read = useMemo(() => {
    const readings = getReadings(environment)
    return debounce(async (seenId: string) => {
      const reading = Symbol()
      readings.set(channelId, reading)
      for (let tries = 0; tries < MAX_TRIES && readings.get(channelId) === reading; tries++) {
        try {
          // The backend would mark new messages as read, too.
          if (!tries || isSeen.current || !(await hasNews(environment, channelId, seenId)))
            await mutation.commit(environment, channelId)
          return
        } catch (error) {
          if (!tries) logError(name, 'onChatLoaded', 'useReadMarker', error)
          if (getFailureKind(error) !== 'outOfReach') return
          await nextNetworkRecovery()
        }
      }
    }, TimeMs.SECOND)
  }, [environment, channelId, mutation, name])
  // Somebody who comes back from another app may not see the latest messages yet. The chat says when they are there.
  useOnReturn(useIsAppActive(), () => {
    nextId.current = undefined
  })
  useEffect(() => {
    isSeen.current = isPresent
    if (isPresent && nextId.current !== undefined) {
      read(nextId.current)
      nextId.current = undefined
    }
    return () => {
      isSeen.current = false
      read.flush()
    }
  }, [isPresent, read])

  return useCallback(
    (newestId = '') => {
      if (isSeen.current) read(newestId)
      else nextId.current = newestId
    },
    [read],
  )
}
