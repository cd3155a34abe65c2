import themes from './gameThemes.module.css'

const CLASS_OF_GAME: Record<string, string | undefined> = {
  MRL: themes.mrl,
  GRIMH: themes.grimh,
  OBRINTH: themes.obrinth,
  TUMBRIK: themes.tumbrik,
}

/** The class in which a game's list has its own colours. Other games keep those of the app. */
export const getGameTheme = (game: string): string | undefined =>
  Object.hasOwn(CLASS_OF_GAME, game) ? CLASS_OF_GAME[game] : undefined
