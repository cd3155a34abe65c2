import type { LatLng } from '@/core/geo/LatLng'

/** Such as "51.476900, 0.001000". */
export const formatCoordinates = ({ lat, lng }: LatLng): string => `${lat.toFixed(6)}, ${lng.toFixed(6)}`
