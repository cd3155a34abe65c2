import { useEffect, useEffectEvent } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { TeamUpIcon_refetch_Query } from '@/__generated__/TeamUpIcon_refetch_Query.graphql'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { toLatLng } from '@/core/geo/LatLng'
import { fetchData } from '@/core/graphql/fetchData'
import { logFailure } from '@/core/graphql/logFailure'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { formatCompactNumber } from '@/core/text/formatCompactNumber'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { MapPillButton } from '@/ui/actions/MapPillButton'
import { TwoPeopleIcon } from '@/ui/icons/TwoPeopleIcon'
import { UIText } from '@/ui/text/UIText'
import { useJoinersInQueue } from '../JoinersInQueueContext'
import styles from './TeamUpIcon.module.css'

const MANY = 10_000

const formatCount = (count: number, language: string) =>
  count < MANY ? count.toLocaleString(language) : formatCompactNumber(count)

/** Opens team-up, and says how many people wait for a raid nearby. */
export default function TeamUpIcon({ onClick }: { onClick: () => void }) {
  const { t, i18n } = useTranslation()
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const isAppActive = useIsAppActive()
  const location = toLatLng(useCurrentPosition()?.coords)
  const { joinersInQueueByRadius, updateJoinersInQueueByRadius } = useJoinersInQueue()

  const count = useEffectEvent(async () => {
    if (!location) return
    try {
      const { mrlTeamUpActivity } = await fetchData<TeamUpIcon_refetch_Query>(
        environment,
        graphql`
          query TeamUpIcon_refetch_Query($location: LatLng!) {
            mrlTeamUpActivity {
              joinersInQueueByRadius(location: $location)
            }
          }
        `,
        { location },
      )
      // Ignores 0. The response to leaving the queue is more reliable when nobody is left.
      const joinersNow = mrlTeamUpActivity?.joinersInQueueByRadius
      if (joinersNow) updateJoinersInQueueByRadius(joinersNow)
    } catch (failure) {
      logFailure('TeamUpIcon_refetch_Query', failure as Error)
    }
  })
  const isLocated = location !== null
  useEffect(() => {
    if (isLocated) void count()
  }, [isLocated])

  return (
    <>
      <Poller
        intervalTimeMs={TimeMs.MINUTE}
        pollingFn={() => {
          if (isInteractive && isAppActive) void count()
        }}
      />
      <MapPillButton name={t('TEAM_UP')} onClick={onClick}>
        {joinersInQueueByRadius !== null && joinersInQueueByRadius > 0 && (
          <span className={styles.count}>
            <TwoPeopleIcon />
            <UIText variant="subtitle2" weight="bold">
              {formatCount(joinersInQueueByRadius, i18n.language)}
            </UIText>
          </span>
        )}
      </MapPillButton>
    </>
  )
}
