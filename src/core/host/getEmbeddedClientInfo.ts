import { isPlainObject } from 'es-toolkit'
import { logError } from '../reporting/logError'

/** What the host game says about itself. Fields that the app does not know are passed on unchanged. */
export interface EmbeddedClientInfo {
  /** A game code, in capitals. */
  Game?: string
  Language?: string
  InteropVersion?: number
  [field: string]: unknown
}

/** Reads the host's JSON. When it can't be read, this is reported and the result is empty. */
export const getEmbeddedClientInfo = (json: string): EmbeddedClientInfo => {
  try {
    const info: EmbeddedClientInfo & { language?: string } = JSON.parse(json)
    if (!isPlainObject(info)) throw new TypeError('The client info is not an object')
    if (info.Game != null) info.Game = info.Game.toUpperCase()
    if (!info.Language && info.language) {
      info.Language = info.language
      delete info.language
    }
    return info
  } catch (error) {
    logError('JSON.parse', 'getEmbeddedClientInfo', 'getEmbeddedClientInfo', error)
    return {}
  }
}
