/**
 * Below this zoom, a city has too many objects for markers, so nobody would hear their names. These make up a seventh
 * of the response.
 */
export const NAMED_FROM_ZOOM = 14
