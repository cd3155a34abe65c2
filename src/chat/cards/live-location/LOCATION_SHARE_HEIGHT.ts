/** Of the card, in pixels. */
export const LOCATION_SHARE_HEIGHT = 74
