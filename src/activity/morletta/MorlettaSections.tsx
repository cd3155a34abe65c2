import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { MorlettaSections_mapObjects$key } from '@/__generated__/MorlettaSections_mapObjects.graphql'
import type { MorlettaSections_me$key } from '@/__generated__/MorlettaSections_me.graphql'
import type { MorlettaSections_realityChannel$key } from '@/__generated__/MorlettaSections_realityChannel.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getChannelMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { getMapObjectSearch } from '@/core/navigation/routes/mapObjectPaths'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { useRouter } from '@/core/navigation/useRouter'
import { mergeQuery } from '@/core/url/query'
import { useIsTeamUpEnabled } from '@/raids/team-up/useIsTeamUpEnabled'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useToast } from '@/ui/toasts/ToastContext'
import { determineWhetherToDisableToggleForMRL } from '../channels/determineWhetherToDisableToggleForMRL'
import { ShareMapObjectPaneProvider } from './lazyCards'
import { MRLHostRaidSection } from './MRLHostRaidSection'
import { MRLMaxBattlesSection } from './MRLMaxBattlesSection'
import { MRLRoutesSection } from './MRLRoutesSection'

interface Props {
  me: MorlettaSections_me$key
  realityChannel: MorlettaSections_realityChannel$key
  mapObjects: MorlettaSections_mapObjects$key
  /** The sections below. They render together with these, which would push them down otherwise. */
  children?: ReactNode
}

/** The sections that only Morletta has: battles at power spots, routes, and raids to team up for. */
export default function MorlettaSections({ children, ...props }: Props) {
  const { t } = useTranslation()
  const { navigate } = useRouter()
  const { hasFeatureFlag } = useFeatureFlags()
  const isTeamUpEnabled = useIsTeamUpEnabled()
  const { trackClientAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  const me = useFragmentData(
    graphql`
      fragment MorlettaSections_me on User {
        gameProfiles {
          game
        }
        ...MRLMaxBattlesSection_me
      }
    `,
    props.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment MorlettaSections_realityChannel on RealityChannel {
        id
        metadata {
          game
          isFirstParty
        }
        sources {
          dropTypes
        }
      }
    `,
    props.realityChannel,
  )
  const mapObjects = useFragmentData(
    graphql`
      fragment MorlettaSections_mapObjects on MapObject @relay(plural: true) {
        ...MRLMaxBattlesSection_mapObjects
        ...MRLRoutesSection_mapObjects
      }
    `,
    props.mapObjects,
  )
  const has = (dropType: string) => channel.sources.some(({ dropTypes }) => dropTypes?.includes(dropType))

  const mayPlay = (isThrottled = false) => {
    const isClosed = determineWhetherToDisableToggleForMRL(channel, me.gameProfiles)
    if (isClosed) showFeedbackToast(t('DOWNLOAD_MRL_TO_USE_THIS_FEATURE'), 'none', true, isThrottled)
    return !isClosed
  }
  const showOnMap = (mapObjectId: string, location: Location | null | undefined) => {
    const place = toLatLng(location)
    if (!mayPlay() || !place) return
    const search = getMapObjectSearch(place.lat, place.lng, mapObjectId, channel.metadata?.game)
    navigate(`${getChannelMapPath(channel.id)}?${search}`)
  }
  const showRoutesOnMap = () => {
    if (!mayPlay()) return
    void trackClientAction('ViewMrlRoutes', { source: 'activity_center_view_all' })
    navigate(
      `${ActivityCenterRoutes.deprecatedMap}?${mergeQuery({ [QueryKeys.root.action]: UrlAction.SHOW_ROUTES })}`,
    )
  }
  return (
    <ShareMapObjectPaneProvider>
      {hasFeatureFlag(FeatureFlag.THV_MEETUPS) && has('MRL_POWERSPOT') && (
        <UIErrorBoundarySilent>
          <MRLMaxBattlesSection me={me} mapObjects={mapObjects} showOnMap={showOnMap} />
        </UIErrorBoundarySilent>
      )}
      {has('MRL_ROUTE') && (
        <UIErrorBoundarySilent>
          <MRLRoutesSection mapObjects={mapObjects} showOnMap={showOnMap} showAllOnMap={showRoutesOnMap} />
        </UIErrorBoundarySilent>
      )}
      {isTeamUpEnabled && (
        <UIErrorBoundarySilent>
          <MRLHostRaidSection mayPlay={() => mayPlay(true)} />
        </UIErrorBoundarySilent>
      )}
      {children}
    </ShareMapObjectPaneProvider>
  )
}
