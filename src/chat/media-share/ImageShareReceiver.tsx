import { App } from '@capacitor/app'
import { useEffect, useEffectEvent } from 'react'
import { ImageShare } from '@/core/device/ImageShare'
import { getSharedImage, setSharedImage } from '@/core/device/sharedImage'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { logError } from '@/core/reporting/logError'
import { useIsLoggedIn } from '@/core/session/IsLoggedInContext'
import { useOpenFromOutside } from '@/ui/links/OpenFromOutsideContext'

/**
 * Opens a page with the picture that another Android app shares with this one, or with the photo that somebody was taking
 * when their phone ran out of memory and closed this app. It is mounted after the session check, and the plugins keep
 * earlier pictures until then. What arrives while nobody is signed in waits for the next sign-in.
 */
export default function ImageShareReceiver() {
  const isLoggedIn = useIsLoggedIn()
  const { location, navigate } = useRouter()
  const openFromOutside = useOpenFromOutside()

  const show = useEffectEvent(() => {
    const { mediaShare } = ExperienceRoutes
    if (location.pathname === mediaShare) navigate(mediaShare, { replace: true })
    else openFromOutside(mediaShare)
  })
  const receive = useEffectEvent((image: string) => {
    setSharedImage(image)
    if (isLoggedIn) show()
  })
  useEffect(() => {
    const subscriptions = [
      ImageShare.addListener('onImageShareReceived', ({ dataUri }) => receive(dataUri)),
      App.addListener('appRestoredResult', ({ pluginId, data }) => {
        if (pluginId === 'Camera' && data?.dataUrl) receive(data.dataUrl)
      }),
    ]
    for (const subscription of subscriptions)
      subscription.catch((error) =>
        logError('addListener', 'ImageShareReceiver', 'ImageShareReceiver', error),
      )
    return () => {
      for (const subscription of subscriptions) subscription.then((handle) => handle.remove()).catch(() => {})
    }
  }, [])

  useEffect(() => {
    if (!isLoggedIn) return
    if (getSharedImage()) show()
    // The next person to sign in must not find this person's picture.
    return () => setSharedImage('')
  }, [isLoggedIn])
  return null
}
