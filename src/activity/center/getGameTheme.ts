import themes from './gameThemes.module.css'

const CLASS_OF_GAME: Record<string, string | undefined> = {
  MRL: themes.mrl,
  GRIMH: themes.grimh,
  OBRINTH: themes.obrinth,
  TUMBRIK: themes.tumbrik,
}

/** The CSS class with the colours for a game's list. Undefined for games that keep the app's colours. */
export const getGameTheme = (game: string): string | undefined =>
  Object.hasOwn(CLASS_OF_GAME, game) ? CLASS_OF_GAME[game] : undefined
