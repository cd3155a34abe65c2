import { useEffect } from 'react'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { useRouter } from '@/core/navigation/useRouter'

/** Tells the phone which page is open, so that it doesn't notify people of what they are already reading. */
export function PushRouteReporter() {
  const { pathname, search } = useRouter().location
  useEffect(() => {
    QuillmarPushNotifications.setCurrentRoute({ pathname, search }).catch(console.warn)
  }, [pathname, search])
  return null
}
