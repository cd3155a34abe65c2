import { graphql } from 'react-relay'
import type { PowerspotMeetup_me$key } from '@/__generated__/PowerspotMeetup_me.graphql'
import type { PowerspotMeetup_powerspot$key } from '@/__generated__/PowerspotMeetup_powerspot.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { toLatLng } from '@/core/geo/LatLng'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { getMaxBattleHours } from '@/meetups/edit/getMaxBattleHours'
import { getEffectiveMaxBattle, isThvBattle } from '@/raids/rules/maxBattles'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { EventIcon } from '@/ui/icons/EventIcon'
import { UIText } from '@/ui/text/UIText'

const CreateEvent = lazyPart(() =>
  import('@/meetups/create/CreateEvent').then(({ CreateEvent }) => ({ default: CreateEvent })),
)

interface Props {
  me: PowerspotMeetup_me$key
  powerspot: PowerspotMeetup_powerspot$key
  mapObjectId: string
  className?: string
}

/** Begins a meetup at a power spot whose boss has its gigantic form: nobody beats that one alone. */
export function PowerspotMeetup({ mapObjectId, className, ...props }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const refresh = useRefresh()
  const me = useFragmentData(
    graphql`
      fragment PowerspotMeetup_me on User {
        ...CreateEvent_me
      }
    `,
    props.me,
  )
  const powerspot = useFragmentData(
    graphql`
      fragment PowerspotMeetup_powerspot on MRLPowerspot {
        location {
          latitude
          longitude
        }
        activeTime
        inactiveTime
        battleOpenHour
        battleClosedHour
        overrideBattleStartMinutes
        overrideBattleEndMinutes
        overrideMaxBattle {
          openTime
          rating
        }
        maxBattle {
          openTime
          rating
        }
      }
    `,
    props.powerspot,
  )
  const location = toLatLng(powerspot.location)
  const battle = getEffectiveMaxBattle(powerspot)
  if (!location || !hasFeatureFlag(FeatureFlag.THV_MEETUPS)) return null
  const place = {
    dropId: mapObjectId,
    location,
    maxBattleHours: getMaxBattleHours({
      poiEventMapObject: { id: mapObjectId, mrlPowerspot: { ...powerspot, maxBattle: battle } },
    }),
  }
  return (
    <UIErrorBoundarySilent>
      <CreateEvent me={me} place={place} onEventCreated={refresh}>
        {/* Only the button goes with the battle: somebody may be writing. */}
        {(createNewEvent) =>
          isThvBattle(battle?.rating) && (
            <UIButton size="small" className={className} onClick={createNewEvent}>
              <EventIcon />
              <UIText variant="h5" weight="bold">
                {t('CREATE_MEETUP')}
              </UIText>
            </UIButton>
          )
        }
      </CreateEvent>
    </UIErrorBoundarySilent>
  )
}
