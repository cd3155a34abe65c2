import { isEmbedded } from '../host/hostBridge'
import { openOutside } from './openOutside'

export interface GeoPoint {
  latitude: number
  longitude: number
}

/** The address of a maps search that takes a point as `q`. A deployment may set another one. */
const MAPS_SEARCH_URL = import.meta.env.QUILLMAR_MAPS_SEARCH_URL || 'https://www.google.com/maps'

export const getUrlToLocation = ({ latitude, longitude }: GeoPoint): string =>
  `${MAPS_SEARCH_URL}?q=${latitude},${longitude}`

/** Opens a maps search. Inside a game, nothing can open beside the app, so this does nothing. */
export const openGoogleMapsInBrowser = (latitude: number, longitude: number): void => {
  if (!isEmbedded) openOutside(getUrlToLocation({ latitude, longitude }))
}
