/** People who are farther away from a gym than this need a remote pass for its raid. */
export const REMOTE_RAID_PASS_DISTANCE_KM = 0.08

/** False while the distance is unknown. */
export const needsRemotePass = (kilometers: number | undefined): boolean =>
  kilometers !== undefined && kilometers > REMOTE_RAID_PASS_DISTANCE_KM

export const MAX_HOST_RAID_DISTANCE_KM = 1

/** The distance from a person to the corners of the box that is searched for raids. It holds all that they can host. */
export const RAID_SEARCH_RADIUS_METERS = 1425
