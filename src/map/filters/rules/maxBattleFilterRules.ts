import { getEffectiveMaxBattle, getMaxBattleLevel, isThvBattle } from '@/raids/rules/maxBattles'
import type { MapFilterChoices } from '../MapFilterChoices'
import { getSharedBossId } from './getSharedBossId'
import { isChosen, isChosenBoss } from './isChosen'
import type { MapFilterRules } from './MapFilterRules'

/** For power spots. One without a battle has no level or boss, so only its type is compared. */
export const getMaxFilterRules = ({
  maxTypes,
  maxTiers,
  maxMorlet,
}: MapFilterChoices['MAX']): MapFilterRules => ({
  mapObjectTypes: ['MRL_POWERSPOT'],
  isShown({ mrlPowerspot }) {
    if (!mrlPowerspot) return false
    const battle = getEffectiveMaxBattle(mrlPowerspot)
    if (!battle) return isChosen('NONE', maxTypes)
    return (
      isChosen(isThvBattle(battle.rating) ? 'THV' : 'ORM', maxTypes) &&
      isChosen(getMaxBattleLevel(battle.rating), maxTiers) &&
      isChosen(battle.bossImageUrl || battle.bossName, maxMorlet.map(getSharedBossId))
    )
  },
  numActiveFilters: maxTypes.length + maxTiers.length + maxMorlet.length,
  analyticsPayload: {
    maxFilterSettings: {
      types: maxTypes,
      tiers: maxTiers.map(String),
      morlet: maxMorlet.map(({ name }) => name),
    },
  },
})

/** Battles against bosses in their gigantic form. */
export const getThvFilterRules = ({ maxMorlet }: MapFilterChoices['THV']): MapFilterRules => ({
  mapObjectTypes: ['MRL_POWERSPOT'],
  isShown({ mrlPowerspot }) {
    const battle = mrlPowerspot && getEffectiveMaxBattle(mrlPowerspot)
    return Boolean(battle && isThvBattle(battle.rating) && isChosenBoss(battle, maxMorlet))
  },
  numActiveFilters: maxMorlet.length,
  analyticsPayload: { thvFilterSettings: { morlet: maxMorlet.map(({ name }) => name) } },
})

/** Battles against bosses in their giant form. */
export const getOrmFilterRules = ({ maxTiers, maxMorlet }: MapFilterChoices['ORM']): MapFilterRules => ({
  mapObjectTypes: ['MRL_POWERSPOT'],
  isShown({ mrlPowerspot }) {
    const battle = mrlPowerspot && getEffectiveMaxBattle(mrlPowerspot)
    if (!battle || isThvBattle(battle.rating)) return false
    const level = getMaxBattleLevel(battle.rating)
    return level > 0 && isChosen(level, maxTiers) && isChosenBoss(battle, maxMorlet)
  },
  numActiveFilters: maxTiers.length + maxMorlet.length,
  analyticsPayload: {
    ormFilterSettings: { morlet: maxMorlet.map(({ name }) => name), tiers: maxTiers.map(String) },
  },
})
