/** Where maps begin while the user's position is unknown: Greenwich, on the prime meridian. */
export const MAP_DEFAULT_CENTER = { lat: 51.4769, lng: 0 }

/** Zoom levels. The whole world is 256 pixels wide at zoom 0, and doubles with each step. */
export const MAP_DEFAULT_ZOOM = 12
export const MAP_MIN_ZOOM = 4
export const MAP_MAX_ZOOM = 18
