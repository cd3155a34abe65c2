/** Where a city has more than a marker for each thing, nobody would hear their names. They are a seventh of the response. */
export const NAMED_FROM_ZOOM = 14
