export const HOST_GAMES = ['MRL', 'GRIMH', 'LMR', 'OBRINTH'] as const

export type HostGame = (typeof HOST_GAMES)[number]

/** What each game says of itself when it opens the page, in the spelling of its own client. */
export const CLIENT_INFOS: Record<HostGame, Record<string, unknown>> = {
  MRL: { Game: 'mrl', language: 'en', InteropVersion: 6, AppVersion: '0.391.0' },
  GRIMH: { Game: 'GRIMH', Language: 'en', InteropVersion: 8 },
  LMR: { Game: 'LMR', Language: 'en', InteropVersion: 3 },
  OBRINTH: { Game: 'OBRINTH', Language: 'en' },
}
