/** A slide waits this long before it draws its content, and so does the spinner that stands in for it. */
export const TRANSITION_DELAY_MS = 300
