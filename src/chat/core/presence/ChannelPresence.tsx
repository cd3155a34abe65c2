import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { DeleteChannelPresenceMutation } from './DeleteChannelPresenceMutation'
import { reportPresence } from './reportPresence'
import { useIsPresent } from './useIsPresent'

/** Tells the backend while the person is looking at the chat beside it, so that it sends no notifications then. */
export function ChannelPresence({ channelId }: { channelId: string }) {
  const environment = useRelayEnvironment()
  const isPresent = useIsPresent()

  useEffect(() => {
    if (!isPresent) return
    const report = () => void reportPresence(environment, document.hidden ? undefined : channelId)
    report()
    // A game or a browser may close a hidden page at once, before React has noticed.
    document.addEventListener('visibilitychange', report)
    return () => {
      document.removeEventListener('visibilitychange', report)
      void reportPresence(environment)
    }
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
