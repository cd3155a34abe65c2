import { useEffect } from 'react'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { useRouter } from '@/core/navigation/useRouter'

/** Tells the phone which page shows, so that it can keep quiet about what the person is reading already. */
export function PushRouteReporter() {
  const { pathname, search } = useRouter().location
  useEffect(() => {
    QuillmarPushNotifications.setCurrentRoute({ pathname, search }).catch(console.warn)
  }, [pathname, search])
  return null
}
