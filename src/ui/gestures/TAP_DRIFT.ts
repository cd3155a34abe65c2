/** How far, in pixels, a finger or a mouse may move during a tap, since no hand is quite still. */
export const TAP_DRIFT = 5
