import { GAMES, isPlayableGameCode } from '@/core/tables/games'

/** " • Morletta". Nothing for a game that has no meetups. */
export const GameShortNameSuffix = ({ game }: { game: string }) =>
  isPlayableGameCode(game) && GAMES[game] ? `\u00a0•\u00a0${GAMES[game].gameShortName}` : null
