import { graphql } from 'react-relay'
import type { RouteSummary_mrlRoute$key } from '@/__generated__/RouteSummary_mrlRoute.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { UIText } from '@/ui/text/UIText'

/**
 * The length of a route, its distance, and whether it can be walked both ways. A component of its own, since it
 * re-renders with each new position.
 */
export function RouteSummary(props: { mrlRoute: RouteSummary_mrlRoute$key }) {
  const { t } = useTranslation()
  const { distanceMeters, durationSeconds, reversible, startPoi } = useFragmentData(
    graphql`
      fragment RouteSummary_mrlRoute on MRLRoute {
        distanceMeters
        durationSeconds
        reversible
        startPoi {
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mrlRoute,
  )
  const kilometers = useDistanceKm(startPoi.location)
  const count = Math.floor(durationSeconds / 60)
  const length = t('DISTANCE_M_DURATION_MINS', {
    count,
    distanceInMeters: distanceMeters,
    durationInMins: count,
  })
  const more = [kilometers && t('KM_AWAY', { kilometers }), reversible && t('REVERSIBLE')].filter(Boolean)
  return [length, more.join(' • ')].filter(Boolean).map((line) => (
    <UIText key={line} variant="h5" weight="light" color="dark">
      {line}
    </UIText>
  ))
}
