import { useState } from 'react'
import { graphql } from 'react-relay'
import type { PowerspotMeetups_me$key } from '@/__generated__/PowerspotMeetups_me.graphql'
import type { PowerspotMeetups_powerspot$key } from '@/__generated__/PowerspotMeetups_powerspot.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { toLatLng } from '@/core/geo/LatLng'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { formatCompactNumber } from '@/core/text/formatCompactNumber'
import { getMaxBattleHours } from '@/meetups/edit/getMaxBattleHours'
import { getEffectiveMaxBattle, isThvBattle } from '@/raids/rules/maxBattles'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { EventIcon } from '@/ui/icons/EventIcon'
import { useLeaveGameCheck } from '../parts/useLeaveGameCheck'
import styles from './PowerspotMeetups.module.css'

const CreateEvent = lazyPart(() =>
  import('@/meetups/create/CreateEvent').then(({ CreateEvent }) => ({ default: CreateEvent })),
)
const MeetupsPane = lazyPart(() => import('./MeetupsPane'))

interface Props {
  me: PowerspotMeetups_me$key
  powerspot: PowerspotMeetups_powerspot$key
  mapObjectId: string
}

/** A button for the meetups at a power spot whose boss has its gigantic form. Nobody can beat such a boss alone. */
export function PowerspotMeetups({ mapObjectId, ...props }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const refresh = useRefresh()
  const mayAct = useLeaveGameCheck()
  const me = useFragmentData(
    graphql`
      fragment PowerspotMeetups_me on User {
        ...CreateEvent_me
      }
    `,
    props.me,
  )
  const powerspot = useFragmentData(
    graphql`
      fragment PowerspotMeetups_powerspot on MRLPowerspot {
        dropId
        name
        upcomingEventCount
        location {
          latitude
          longitude
        }
        ...getPowerspotBattle_powerspot @relay(mask: false)
        # Its marker says how many will come, and changes with the button.
        ...MrlPowerspotMarker_powerspot
      }
    `,
    props.powerspot,
  )
  /** How many meetups were created here. Each new one loads the list again. */
  const [createdCount, setCreatedCount] = useState(0)
  const meetups = useDialog((create: () => void, { close, ...controls }) => (
    <MeetupsPane
      {...controls}
      close={() => {
        close()
        void refresh()
      }}
      dropId={powerspot.dropId}
      refetchKey={createdCount}
      createNewEvent={create}
    />
  ))
  const location = toLatLng(powerspot.location)
  if (!location || !hasFeatureFlag(FeatureFlag.THV_MEETUPS)) return null
  const { upcomingEventCount: count } = powerspot
  const battle = getEffectiveMaxBattle(powerspot)
  const place = {
    dropId: mapObjectId,
    name: powerspot.name,
    location,
    maxBattleHours: getMaxBattleHours({
      poiEventMapObject: { id: mapObjectId, mrlPowerspot: { ...powerspot, maxBattle: battle } },
    }),
  }
  const welcome = () => {
    setCreatedCount((count) => count + 1)
    void refresh()
  }
  return (
    <UIErrorBoundarySilent>
      <CreateEvent me={me} place={place} onEventCreated={welcome}>
        {(createNewEvent) => {
          const create = () => {
            if (mayAct()) createNewEvent()
          }
          return (
            <>
              {/* Only the button disappears with the battle: an open list or form may be in use. */}
              {isThvBattle(battle?.rating) && (
                <UIButton
                  size="small"
                  className={styles.pill}
                  onClick={(event) => {
                    event.stopPropagation()
                    if (count > 0) meetups.open(create)
                    else create()
                  }}
                >
                  <EventIcon />
                  {count > 0
                    ? t('MEETUP_COUNT', { count, formattedCount: formatCompactNumber(count) })
                    : t('CREATE_MEETUP')}
                </UIButton>
              )}
              {meetups.dialog}
            </>
          )
        }}
      </CreateEvent>
    </UIErrorBoundarySilent>
  )
}
