/** In characters. All other rules are the backend's. */
export const MIN_ORVENDA_ID_LENGTH = 3
export const MAX_ORVENDA_ID_LENGTH = 15
