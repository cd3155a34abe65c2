import { EmbedKeyboardEventsListener } from './EmbedKeyboardEventsListener'
import { ExternalNotificationListener } from './ExternalNotificationListener'
import { HostNavigateListener } from './HostNavigateListener'

/** The listeners for events that a host game sends of its own accord. */
export const HostActionListeners = () => (
  <>
    <ExternalNotificationListener />
    <HostNavigateListener />
    <EmbedKeyboardEventsListener />
  </>
)
