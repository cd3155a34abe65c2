import { getRaidTierIconCount } from '@/raids/rules/raidLevels'
import type { MapFilterChoices } from '../MapFilterChoices'
import { isChosen, isChosenBoss } from './isChosen'
import type { MapFilterRules } from './MapFilterRules'

export const getRaidFilterRules = ({
  raidTypes,
  raidTiers,
  raidMorlet,
}: MapFilterChoices['RAIDS']): MapFilterRules => ({
  mapObjectTypes: ['MRL_GYM'],
  isShown({ mrlGym }) {
    const raid = mrlGym?.raid
    if (!raid) return false
    return (
      isChosen(raid.bossImageUrl ? 'ACTIVE_RAID' : 'EGG', raidTypes) &&
      isChosen(getRaidTierIconCount(raid.rating), raidTiers) &&
      isChosenBoss(raid, raidMorlet)
    )
  },
  numActiveFilters: raidTypes.length + raidTiers.length + raidMorlet.length,
  analyticsPayload: {
    raidFilterSettings: {
      types: raidTypes,
      tiers: raidTiers.map(String),
      morlet: raidMorlet.map(({ name }) => name),
    },
  },
})
