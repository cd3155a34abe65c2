import { embeddedClientInfo, isEmbedded } from '../host/hostBridge'
import { GAMES, type GameInfo } from './games'

/** The game that the page runs in, if it is a known one. */
export const getEmbeddedGameInfo = (): GameInfo | undefined =>
  isEmbedded ? GAMES[embeddedClientInfo.Game ?? ''] : undefined
