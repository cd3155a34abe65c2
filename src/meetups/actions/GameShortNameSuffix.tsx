import { GAMES, isPlayableGameCode } from '@/core/tables/games'

/** " • Morletta" for the games that people meet for. */
export const GameShortNameSuffix = ({ game }: { game: string }) =>
  isPlayableGameCode(game) && GAMES[game] ? `\u00a0•\u00a0${GAMES[game].gameShortName}` : null
