import { useEffect } from 'react'
import { actionDispatcher } from '@/core/host/actionDispatcher'
import { getMessagesPath } from '@/core/navigation/routes/messagePaths'
import { isAppPath } from '@/core/url/isAppPath'
import { useOpenFromOutside } from '@/ui/links/OpenFromOutsideContext'

/** Goes where the host game says, as long as that is in the app. */
export function HostNavigateListener() {
  const openFromOutside = useOpenFromOutside()
  useEffect(() => {
    const listener = (path: unknown) => {
      if (typeof path !== 'string' || !isAppPath(path)) return
      // Not through a redirect, which would put a conversation that is already open into the history twice.
      openFromOutside(path.replace(/^\/messages\b/, getMessagesPath()))
    }
    actionDispatcher.on('navigate', listener)
    return () => actionDispatcher.off('navigate', listener)
  }, [openFromOutside])
  return null
}
