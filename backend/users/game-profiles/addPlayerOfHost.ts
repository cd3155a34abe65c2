import { CLIENT_INFO_HEADER } from '../../../src/core/http/headers'
import { HOST_GAMES } from '../../simulated/game/hostGames'
import { createGameProfile, type GameProfile } from './GameProfile'

/** People who open the app inside a game play it. The app names the game with every request. */
export function addPlayerOfHost(
  mine: { gameProfiles: GameProfile[] },
  personId: string,
  { headers }: Request,
): void {
  const { Game } = JSON.parse(headers.get(CLIENT_INFO_HEADER) ?? '{}')
  if (!HOST_GAMES.includes(Game) || mine.gameProfiles.some(({ game }) => game === Game)) return
  mine.gameProfiles.push(createGameProfile(personId, Game))
}
