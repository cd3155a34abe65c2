import { embeddedClientInfo, isEmbedded } from '../host/hostBridge'
import { GAMES, type GameInfo } from './games'

/** The game that the page runs in, when it runs in one that is known. */
export const getEmbeddedGameInfo = (): GameInfo | undefined =>
  isEmbedded ? GAMES[embeddedClientInfo.Game ?? ''] : undefined
