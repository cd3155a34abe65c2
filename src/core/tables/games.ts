import { GameCode } from './GameCode'
import { MRL_LOGO_IMAGE, QUILLMAR_LOGO_IMAGE } from './logoImages'
import grimhollowLogo from './logos/grimhollow.svg?no-inline'
import lumarchLogo from './logos/lumarch.svg?no-inline'
import obrinthLogo from './logos/obrinth.svg?no-inline'
import tumbrikkaLogo from './logos/tumbrikka.svg?no-inline'
import velloriaLogo from './logos/velloria.svg?no-inline'

export interface GameInfo {
  gameName: string
  gameShortName: string
  logoUrl: string
  supportsRegionalChat: boolean
}

const game = (name: string, logoUrl: string, supportsRegionalChat = false): GameInfo => ({
  gameName: name,
  gameShortName: name,
  logoUrl,
  supportsRegionalChat,
})

const tumbrikka = game('Tumbrikka', tumbrikkaLogo)
const quillmar = game('Quillmar', QUILLMAR_LOGO_IMAGE.src)

/** How each game is shown, by its code. A code that comes from outside may have no entry. */
export const GAMES: { readonly [code: string]: GameInfo } = {
  [GameCode.LMR]: game('Lumarch', lumarchLogo, true),
  [GameCode.MRL]: game('Morletta', MRL_LOGO_IMAGE.src),
  [GameCode.OBRINTH]: game('Obrinth', obrinthLogo),
  [GameCode.TUMBRIK]: tumbrikka,
  [GameCode.KEB]: tumbrikka,
  [GameCode.ORVSOCIAL]: quillmar,
  [GameCode.QUILLMAR]: quillmar,
  [GameCode.GRIMH]: game('Grimhollow', grimhollowLogo),
  [GameCode.VELLORAN]: game('Velloria', velloriaLogo),
}

/** The game's name, whatever the case of its code; empty for a code without an entry. */
export const getGameName = (code?: string | null): string => GAMES[code?.toUpperCase() ?? '']?.gameName ?? ''

const PLAYABLE: GameCode[] = [GameCode.MRL, GameCode.TUMBRIK, GameCode.GRIMH]

/** The games for which groups and meetups can be created. */
export const getPlayableGameCodes = (): GameCode[] => [...PLAYABLE]

export const isPlayableGameCode = (code: string): boolean => PLAYABLE.some((playable) => playable === code)

/** Reality channels that everybody knows: they are never marked as new. */
export const RC_NAMES_WITHOUT_NEW_BADGE = ['Morletta', 'Obrinth', 'Lumarch']
