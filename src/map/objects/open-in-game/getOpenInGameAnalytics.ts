import type { OpenMrlButton_mapObject$data } from '@/__generated__/OpenMrlButton_mapObject.graphql'
import { getGymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { getPowerspotBattle } from '@/raids/rules/getPowerspotBattle'
import { isThvBattle } from '@/raids/rules/maxBattles'

type Place = Omit<OpenMrlButton_mapObject$data, ' $fragmentType'>

function describeBattle(powerspot: NonNullable<Place['mrlPowerspot']>) {
  const { battle, isOpen } = getPowerspotBattle(powerspot)
  const { maxBattle } = powerspot
  return {
    hasBattle: Boolean(battle),
    hasOpenBattle: isOpen,
    isThv: isThvBattle(battle?.rating),
    // Always the usual battle, even while a special one replaces it.
    rating: maxBattle?.rating ?? '',
    boss: maxBattle?.bossName ?? '',
  }
}

/** The name of the action and the facts that are reported to analytics when somebody opens a place in its game. */
export function getOpenInGameAnalytics({
  mrlGym,
  mrlPowerspot,
}: Place): [actionType: string, facts?: object] {
  if (mrlGym) {
    const facts = {
      poiStatus: getGymRaidPhase(mrlGym.raid),
      numOfFlares: mrlGym.beacons.length,
      numUsersInChat: mrlGym.chat?.members?.length ?? 0,
    }
    return ['MrlGymDeepLinkClick', facts]
  }
  return mrlPowerspot
    ? ['MrlPowerspotDeepLinkClick', describeBattle(mrlPowerspot)]
    : ['MrlNimbraSocialDeepLinkClick']
}
