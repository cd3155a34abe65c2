import type { OpenMrlButton_mapObject$data } from '@/__generated__/OpenMrlButton_mapObject.graphql'
import { dateTime } from '@/core/i18n/dateTime'
import { getCurrentBattleWindow } from '@/raids/rules/getCurrentBattleWindow'
import { getGymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { getEffectiveMaxBattle, isThvBattle } from '@/raids/rules/maxBattles'

type Place = Omit<OpenMrlButton_mapObject$data, ' $fragmentType'>

interface Battle {
  readonly rating: string
  readonly openTime?: string | null
}

function describeBattle(powerspot: NonNullable<Place['mrlPowerspot']>) {
  const { activeTime, inactiveTime, battleOpenHour, battleClosedHour, maxBattle } = powerspot
  const battle = getEffectiveMaxBattle<Battle>(powerspot)
  const hours =
    battle &&
    getCurrentBattleWindow(
      activeTime,
      inactiveTime,
      battle.openTime,
      battleOpenHour ?? 0,
      battleClosedHour ?? 0,
    )
  const now = dateTime()
  return {
    hasBattle: Boolean(battle),
    hasOpenBattle: Boolean(hours && !now.isBefore(hours.start) && now.isBefore(hours.end)),
    isThv: isThvBattle(battle?.rating),
    // Of the usual battle, also while a special one takes its place.
    rating: maxBattle?.rating ?? '',
    boss: maxBattle?.bossName ?? '',
  }
}

/** What analytics are told of a place that somebody opens in its game: the name of the action, and the facts. */
export function describeOpening({ mrlGym, mrlPowerspot }: Place): [actionType: string, facts?: object] {
  if (mrlGym) {
    const facts = {
      poiStatus: getGymRaidPhase(mrlGym.raid),
      numOfFlares: mrlGym.beacons.length,
      numUsersInChat: mrlGym.chat?.members.length ?? 0,
    }
    return ['MrlGymDeepLinkClick', facts]
  }
  return mrlPowerspot
    ? ['MrlPowerspotDeepLinkClick', describeBattle(mrlPowerspot)]
    : ['MrlNimbraSocialDeepLinkClick']
}
