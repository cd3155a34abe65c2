import { dateTime } from '@/core/i18n/dateTime'
import type { TextKey } from '@/core/i18n/TextKey'
import type { Translate } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { getRaidTierIconCount, isMegaRaid, isShadowRaid } from './raidLevels'

type Text = string | null | undefined

interface Raid {
  readonly rating?: number | null
  readonly bossName?: string | null
}

const getKind = (rating: number) => {
  if (isMegaRaid(rating)) return 'MEGA_'
  return isShadowRaid(rating) ? 'SHADOW_' : ''
}

/** When a raid's egg hatches, and how hard it will be. */
export function buildEggShareText(t: Translate, hatchTime: Text, { rating }: Raid): string {
  const hatches = dateTime(hatchTime)
  const level = rating ? (`${getKind(rating)}EGG_WITH_TIER` as const) : 'EGG_NO_TIER'
  return t(`SHARE_${level}${hatches.isTomorrow() ? '_TOMORROW' : ''}`, {
    tier: getRaidTierIconCount(rating),
    timeString: formatDateTime(hatches, 'time'),
  })
}

/** Which boss people can fight, and until when. */
export function buildRaidShareText(t: Translate, endTime: Text, { bossName, rating }: Raid): string {
  const tier = getRaidTierIconCount(rating)
  const getKey = () => {
    if (bossName) return tier ? 'RAID_WITH_TIER_AND_BOSS' : 'RAID_WITH_BOSS'
    return rating ? (`${getKind(rating)}RAID_WITH_TIER` as const) : 'RAID'
  }
  return t(`SHARE_${getKey()}_ENDS_AT`, { bossName, tier, timeString: formatDateTime(endTime, 'time') })
}

interface Battle {
  readonly bossName: Text
  /** The days on which it is held. */
  readonly activeTime: Text
  readonly inactiveTime: Text
  /** When it ends each day. */
  readonly closedTime: Text
}

const buildBattleShareText =
  (key: TextKey) =>
  (t: Translate, { bossName, activeTime, inactiveTime, closedTime }: Battle): string =>
    t(key, {
      bossName: bossName ?? '',
      active: formatDateTime(activeTime, 'shortDate'),
      inactive: formatDateTime(inactiveTime, 'shortDate'),
      closed: formatDateTime(closedTime, 'time'),
    })

export const buildOrmBattleShareText = buildBattleShareText('SHARE_ORM_BATTLE')
export const buildThvBattleShareText = buildBattleShareText('SHARE_THV_BATTLE')
