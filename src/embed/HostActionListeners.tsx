import { HostNavigateListener } from '@/core/navigation/HostNavigateListener'
import { EmbedKeyboardEventsListener } from './EmbedKeyboardEventsListener'
import { ExternalNotificationListener } from './ExternalNotificationListener'

/** What a host game tells the app unasked. */
export const HostActionListeners = () => (
  <>
    <ExternalNotificationListener />
    <HostNavigateListener />
    <EmbedKeyboardEventsListener />
  </>
)
