import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { DeleteChannelPresenceMutation } from './DeleteChannelPresenceMutation'
import { reportPresence } from './reportPresence'
import { useIsPresent } from './useIsPresent'

/** Stands beside a chat and lets the backend know while the person looks at it: it sends no notifications then. */
export function ChannelPresence({ channelId }: { channelId: string }) {
  const environment = useRelayEnvironment()
  const isPresent = useIsPresent()

  useEffect(() => {
    if (!isPresent) return
    void reportPresence(environment, channelId)
    return () => void reportPresence(environment)
  }, [environment, channelId, isPresent])

  useEffect(() => {
    if (!isEmbedded || !isPresent) return
    // The game closes the page right after, so this waits for nothing.
    const end = () => void DeleteChannelPresenceMutation.commit(environment).catch(() => {})
    AppInterop.addLogoutListener(end)
    return () => AppInterop.removeLogoutListener(end)
  }, [environment, isPresent])
  return null
}
