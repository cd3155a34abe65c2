/** Whoever is farther away from a gym plays its raid with a remote pass. */
const REMOTE_RAID_PASS_DISTANCE_KM = 0.08

/** Not as long as the distance is unknown. */
export const needsRemotePass = (kilometers: number | undefined): boolean =>
  kilometers !== undefined && kilometers > REMOTE_RAID_PASS_DISTANCE_KM

export const MAX_HOST_RAID_DISTANCE_KM = 1

/** From a person to the corners of the box in which raids are looked for. It holds all that they can host. */
export const RAID_SEARCH_RADIUS_METERS = 1425
