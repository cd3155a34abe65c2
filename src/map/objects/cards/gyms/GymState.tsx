import { graphql } from 'react-relay'
import type { GymState_mrlGym$data, GymState_mrlGym$key } from '@/__generated__/GymState_mrlGym.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { dateTime } from '@/core/i18n/dateTime'
import { type Translate, useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useClock } from '@/core/time/useClock'
import type { GymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { getRaidTierIconCount } from '@/raids/rules/raidLevels'
import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { DistanceAndLevel } from '../parts/DistanceAndLevel'
import styles from './GymState.module.css'

type Raid = NonNullable<GymState_mrlGym$data['raid']>

function getRaidText(t: Translate, raid: Raid | null | undefined, phase: GymRaidPhase): string | null {
  if (raid && phase === 'raid-egg') {
    const hatch = dateTime(raid.hatchTime)
    return t(hatch.isTomorrow() ? 'HATCHES_TOMORROW_AT' : 'HATCHES_AT', {
      time: formatDateTime(hatch, 'time'),
    })
  }
  if (raid && phase === 'raid-boss') {
    const time = formatDateTime(raid.endTime, 'time')
    // Right after the egg has hatched, the app doesn't know the boss yet.
    return raid.bossName
      ? t('RAID_BOSS_ENDS_AT', { bossName: raid.bossName, time })
      : t('SHARE_RAID_ENDS_AT', { timeString: time })
  }
  return null
}

interface Props {
  mrlGym: GymState_mrlGym$key
  phase: GymRaidPhase
}

/** What is going on at a gym: its raid, its flares, the people in its chat, and how far away and how hard it is. */
export function GymState({ phase, ...props }: Props) {
  const { t } = useTranslation()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const { raid, beacons, chat, location } = useFragmentData(
    graphql`
      fragment GymState_mrlGym on MRLGym {
        location {
          latitude
          longitude
        }
        raid {
          hatchTime
          endTime
          rating
          bossName
        }
        beacons {
          createdAt
        }
        chat {
          members {
            id
          }
        }
      }
    `,
    props.mrlGym,
  )
  const raidText = useClock(() => getRaidText(t, raid, phase))
  const oldestFlare = Math.min(...beacons.map(({ createdAt }) => toDeviceTime(createdAt)))
  const flareMinutes = useClock((now) => Math.round((now - oldestFlare) / TimeMs.MINUTE))
  const chatters = (chat?.members ?? []).filter(({ id }) => !isUserBlocked(id) && !hasUserBlockedMe(id))
  return (
    <>
      {raidText && (
        <UIText variant="h5" color="dark">
          {raidText}
        </UIText>
      )}
      <UIText variant="h5" color="dark">
        <span className={classNames(beacons.length > 0 && styles.active)}>
          {t('FLARE_COUNT', { count: beacons.length })}
        </span>
        {beacons.length > 0 && ` • ${t('MIN_AGO', { time: flareMinutes })}`}
        {chatters.length > 0 && ' • '}
        {chatters.length > 0 && (
          <span className={styles.active}>{t('EPHEMERAL_CHAT_ACTIVITY', { count: chatters.length })}</span>
        )}
      </UIText>
      <DistanceAndLevel location={location} level={getRaidTierIconCount(raid?.rating)} />
    </>
  )
}
