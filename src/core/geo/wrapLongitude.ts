/** Brings a longitude beyond the 180th meridian back into the range from -180 to 180 degrees: 190 becomes -170. */
export const wrapLongitude = (lng: number): number =>
  Math.abs(lng) <= 180 ? lng : ((((lng + 180) % 360) + 360) % 360) - 180
