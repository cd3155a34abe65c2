import { debounce } from 'es-toolkit'
import { useEffect, useEffectEvent, useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { fetchLobbyStatus } from '@/raids/team-up/status/fetchLobbyStatus'
import { findHost } from '@/raids/team-up/status/TeamUpFragment'

interface Check {
  /** Of the raid's chat. */
  topicId: string
  /** Whether the person already knows that the host has left. */
  isOver: boolean
  onHostLeft: () => void
}

/**
 * Returns a function that asks whether the host is still there, once for everybody who leaves within a second. After a
 * time without a connection, this happens automatically.
 */
export function useHostCheck({ topicId, isOver, onHostLeft }: Check): () => void {
  const environment = useRelayEnvironment()
  const check = useEffectEvent(async () => {
    if (isOver) return
    try {
      const { lobby } = await fetchLobbyStatus(environment)
      if (!findHost(lobby)) onHostLeft()
    } catch (error) {
      logError('fetchLobbyStatus', 'check', 'useHostCheck', error)
    }
  })
  const checkSoon = useMemo(() => debounce(() => check(), TimeMs.SECOND), [])
  useEffect(() => checkSoon.cancel, [checkSoon])
  usePushHandler(topicId, 'MISSED_PUSHES', checkSoon)
  return checkSoon
}
