import { useEffect, useEffectEvent } from 'react'
import { ImageShare } from '@/core/device/ImageShare'
import { getSharedImage, setSharedImage } from '@/core/device/sharedImage'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { isAndroid } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { useIsLoggedIn } from '@/core/session/IsLoggedInContext'

/**
 * Opens the page for a picture that another app shares into this one. It is there from the moment when the app knows
 * who is here: the plugin keeps what comes earlier. What comes while nobody is signed in waits for whoever signs in next.
 */
export function ImageShareReceiver() {
  const isLoggedIn = useIsLoggedIn()
  const { location, navigate } = useRouter()

  const show = useEffectEvent(() => {
    navigate(ExperienceRoutes.mediaShare, { replace: location.pathname === ExperienceRoutes.mediaShare })
  })
  const receive = useEffectEvent((image: string) => {
    setSharedImage(image)
    if (isLoggedIn) show()
  })
  useEffect(() => {
    if (!isAndroid) return
    const listening = ImageShare.addListener('onImageShareReceived', ({ dataUri }) => receive(dataUri))
    listening.catch((error) => logError('addListener', 'ImageShareReceiver', 'ImageShareReceiver', error))
    return () => {
      listening.then((handle) => handle.remove()).catch(() => {})
    }
  }, [])

  useEffect(() => {
    if (!isLoggedIn) return
    if (getSharedImage()) show()
    // The next person must not find it.
    return () => setSharedImage('')
  }, [isLoggedIn])
  return null
}
