interface Place {
  lat?: number
  lng?: number
}

/** Whether there is such a place on earth. */
export const isPlace = ({ lat = Number.NaN, lng = Number.NaN }: Place): boolean =>
  Math.abs(lat) <= 90 && Math.abs(lng) <= 180
