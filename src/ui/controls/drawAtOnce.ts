import { flushSync } from 'react-dom'

type Listener<Event> = (event: Event) => void

/**
 * For what a control itself tells. React takes only the browser's own events for urgent, and a busy phone would draw these
 * changes late: a tap on "Save" right after the last letter would then save the text that was there before.
 */
export const drawAtOnce = <Event>(listener: Listener<Event> | undefined): Listener<Event> | undefined =>
  listener && ((event) => flushSync(() => listener(event)))
