/** Beyond 180 degrees the west begins, and beyond -180 the east. */
export const wrapLongitude = (lng: number): number =>
  Math.abs(lng) <= 180 ? lng : ((((lng + 180) % 360) + 360) % 360) - 180
