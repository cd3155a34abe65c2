import { graphql } from 'react-relay'
import type { BattleDetails_powerspot$key } from '@/__generated__/BattleDetails_powerspot.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import type { getPowerspotBattle } from '@/raids/rules/getPowerspotBattle'
import { getMaxBattleLevel } from '@/raids/rules/maxBattles'
import { UIText } from '@/ui/text/UIText'
import { DistanceAndLevel } from '../parts/DistanceAndLevel'

interface Boss {
  readonly bossName: string | null | undefined
  readonly rating: string
}

interface Props extends Pick<ReturnType<typeof getPowerspotBattle>, 'hours' | 'isOpen'> {
  powerspot: BattleDetails_powerspot$key
  battle: Boss | null
}

/** Which boss people can fight at a power spot and when, how far away it is, and how hard. */
export function BattleDetails({ battle, hours, isOpen, ...props }: Props) {
  const { t } = useTranslation()
  const { activeTime, inactiveTime, location } = useFragmentData(
    graphql`
      fragment BattleDetails_powerspot on MRLPowerspot {
        activeTime
        inactiveTime
        location {
          latitude
          longitude
        }
      }
    `,
    props.powerspot,
  )
  const [active, inactive] = [activeTime, inactiveTime].map((time) => formatDateTime(time, 'shortDate'))
  const [from, until] = [hours?.start, hours?.end].map((time) => formatDateTime(time, 'time'))
  return (
    <>
      <UIText variant="h5" color="dark">
        {battle?.bossName
          ? t('POWERSPOT_BATTLE_TITLE', { bossName: battle.bossName, active, inactive })
          : t('POWERSPOT_NO_BATTLE_TITLE', { active, inactive })}
      </UIText>
      {hours && (
        <UIText variant="h5" color="dark">
          {isOpen
            ? t('POWERSPOT_BATTLE_OPEN_SUBTITLE_2', { startTime: from, endTime: until })
            : t('POWERSPOT_BATTLE_CLOSED_SUBTITLE', { open: from, closed: until })}
        </UIText>
      )}
      <DistanceAndLevel location={location} level={getMaxBattleLevel(battle?.rating)} />
    </>
  )
}
