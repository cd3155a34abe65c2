import { HostNavigateListener } from '@/core/navigation/HostNavigateListener'
import { EmbedKeyboardEventsListener } from './EmbedKeyboardEventsListener'
import { ExternalNotificationListener } from './ExternalNotificationListener'

/** The listeners for events that a host game sends by itself. */
export const HostActionListeners = () => (
  <>
    <ExternalNotificationListener />
    <HostNavigateListener />
    <EmbedKeyboardEventsListener />
  </>
)
