/** Beyond 180 degrees the west begins, and beyond -180 the east. */
export const wrapLongitude = (lng: number): number => ((((lng + 180) % 360) + 360) % 360) - 180
