/** Ratings up to 5 are shown as that many stars. Above that, stars of a second kind are counted from 1. */
const STARS_OF_A_KIND = 5

/** How hard a monster is to beat. */
export function getMonsterStars(rating: number): { count: number; isHard: boolean } {
  const isHard = rating > STARS_OF_A_KIND
  return { count: Math.max(0, isHard ? rating - STARS_OF_A_KIND : rating), isHard }
}
