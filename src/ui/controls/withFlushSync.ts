import { flushSync } from 'react-dom'

type Listener<Event> = (event: Event) => void

/**
 * For events that come from a control itself. React only treats the browser's own events as urgent, so a busy phone
 * would render these changes late: a tap on "Save" right after the last letter would then save the text without it.
 */
export const withFlushSync = <Event>(listener: Listener<Event> | undefined): Listener<Event> | undefined =>
  listener && ((event) => flushSync(() => listener(event)))
