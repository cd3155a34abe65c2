import { useEffect } from 'react'
import { AppInterop } from '@/core/host/AppInterop'
import { actionDispatcher } from '@/core/host/actionDispatcher'
import { getEmbeddedGameInfo } from '@/core/tables/getEmbeddedGameInfo'
import { useToast } from '@/ui/toasts/ToastContext'

/** Shows the host game's notifications as toasts. A tap leads back to the game. */
export function ExternalNotificationListener() {
  const { showMessageToast } = useToast()
  useEffect(() => {
    const show = (headerText = '', messageText = '', duration?: number) => {
      const game = getEmbeddedGameInfo()
      showMessageToast({
        headerText,
        messageText,
        duration,
        srcImage: game?.logoUrl,
        srcText: game?.gameName,
        onClick: () => AppInterop.logout(),
      })
    }
    actionDispatcher.on('externalNotification', show)
    return () => actionDispatcher.off('externalNotification', show)
  }, [showMessageToast])
  return null
}
