/** Whoever is farther away from a gym plays its raid with a remote pass. */
export const REMOTE_RAID_PASS_DISTANCE_KM = 0.08

export const MAX_HOST_RAID_DISTANCE_KM = 1

/** From a person to the corners of the box in which raids are looked for. It holds all that they can host. */
export const RAID_SEARCH_RADIUS_METERS = 1425
