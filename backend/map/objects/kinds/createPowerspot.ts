import { pick } from '../../town/random'
import { minutesFromNow, startOfDay } from '../cycles'
import type { Seed } from './Seed'
import { creature, toLocation } from './values'
import { BOSSES } from './words'

const BATTLE_LEVELS = [1, 2, 3, 4, 5, 6].map((level) => `PLINTH_BATTLE_LEVEL_${level}`)
const GIGANTIC_LEVEL = 'PLINTH_DOUGH_BATTLE_LEVEL_1'

const createBattle = (rating: string, next: () => number) => {
  const boss = pick(BOSSES, next())
  return {
    rating,
    bossName: boss,
    bossImageUrl: creature(boss),
    openTime: () => startOfDay(),
    closedTime: () => startOfDay(1),
  }
}

const HOUR = 60
/** Start and end in minutes after midnight. The first item stands for the whole day. */
const BATTLE_HOURS = [
  [0, 0],
  [6 * HOUR, 21 * HOUR],
  [18 * HOUR, 2 * HOUR],
] as const

const DAY = 24 * HOUR

/** Some have no battle, and some a special one that takes the place of the usual one for hours or all day. */
export function createPowerspot({ id, name, at, next }: Seed) {
  const hasBattle = next() < 0.75
  const hasSpecialBattle = hasBattle && next() < 0.3
  const [opens, closes] = pick(BATTLE_HOURS, next())
  const [specialStart, specialEnd] = pick(BATTLE_HOURS, next())
  return {
    name,
    location: toLocation(at),
    deepLinkUrl: `https://morletta.example/powerspots/${id}`,
    dropId: id,
    activeTime: () => minutesFromNow(-DAY),
    inactiveTime: () => minutesFromNow(3 * DAY),
    battleOpenHour: opens,
    battleClosedHour: closes,
    maxBattle: hasBattle ? createBattle(pick(BATTLE_LEVELS, next()), next) : null,
    overrideMaxBattle: hasSpecialBattle ? createBattle(GIGANTIC_LEVEL, next) : null,
    overrideBattleStartMinutes: hasSpecialBattle ? specialStart : null,
    overrideBattleEndMinutes: hasSpecialBattle ? specialEnd : null,
  }
}
