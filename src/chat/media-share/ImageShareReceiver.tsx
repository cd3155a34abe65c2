import { useEffect, useEffectEvent } from 'react'
import { ImageShare } from '@/core/device/ImageShare'
import { setSharedImage } from '@/core/device/sharedImage'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { isAndroid } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { useIsLoggedIn } from '@/core/session/IsLoggedInContext'

/**
 * Opens the page for a picture that another app shares into this one. It is there from the moment when the app knows
 * who is here: the plugin keeps what comes earlier, and what comes while nobody is signed in is nobody's.
 */
export function ImageShareReceiver() {
  const isLoggedIn = useIsLoggedIn()
  const { location, navigate } = useRouter()

  const receive = useEffectEvent((image: string) => {
    if (!isLoggedIn) return
    setSharedImage(image)
    navigate(ExperienceRoutes.mediaShare, { replace: location.pathname === ExperienceRoutes.mediaShare })
  })
  useEffect(() => {
    if (!isAndroid) return
    const listening = ImageShare.addListener('onImageShareReceived', ({ dataUri }) => receive(dataUri))
    listening.catch((error) => logError('addListener', 'ImageShareReceiver', 'ImageShareReceiver', error))
    return () => {
      listening.then((handle) => handle.remove()).catch(() => {})
    }
  }, [])

  // The next person must not find it.
  useEffect(() => (isLoggedIn ? () => setSharedImage('') : undefined), [isLoggedIn])
  return null
}
