import { useEffect, useState } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { TimeMs } from '@/core/time/TimeMs'
import { useMapFilters } from '../filters/MapFilterContext'
import type { NearbyDrawerTab } from '../nearby/NearbyDrawerTab'

/** Stays true for a while after it has ended. */
function useLateEnd(isOn: boolean, delayMs: number): boolean {
  const [isLate, setIsLate] = useState(isOn)
  useEffect(() => {
    if (isOn) return setIsLate(true)
    const timer = setTimeout(() => setIsLate(false), delayMs)
    return () => clearTimeout(timer)
  }, [isOn, delayMs])
  return isOn || isLate
}

/** What people have opened on the map of the creature game: the list of what is near, and the routes. */
export function useMrlMapView() {
  const { hasFeatureFlag } = useFeatureFlags()
  const { trackClientAction } = useAnalytics()
  const { isInteractive } = useQuillmarPage()
  const { setSelectedMapFilterTypes } = useMapFilters()
  /** Without its filters, the map has the list and the layer of routes. */
  const hasFilters = hasFeatureFlag(FeatureFlag.MRL_MAP_FILTERS)
  const [isNearbyOpen, setIsNearbyOpen] = useState(false)
  const [tab, setTab] = useState<NearbyDrawerTab>('pois')
  const [showRoutes, setShowRoutes] = useState(false)
  // Routes fade away before they go.
  const fadeMs = hasFeatureFlag(FeatureFlag.MAP_MARKER_FADE_IN_OUT_ANIMATION) ? TimeMs.SECOND : 0
  const hasRoutes = useLateEnd(showRoutes, fadeMs)

  // Whoever comes back finds the map.
  if (isNearbyOpen && !isInteractive) setIsNearbyOpen(false)

  const leaveRoutes = () => {
    setShowRoutes(false)
    // A link may have narrowed the map to routes, and there are no pills to undo it.
    if (showRoutes && !hasFilters) setSelectedMapFilterTypes([])
  }
  return {
    hasFilters,
    isNearbyOpen,
    tab,
    setTab,
    showRoutes,
    /** The map has them still, or already. */
    hasRoutes,
    openRoutes: () => setShowRoutes(true),
    toggleRoutes() {
      if (showRoutes) return leaveRoutes()
      void trackClientAction('ViewMrlRoutes', { source: 'map_toggle' })
      setShowRoutes(true)
    },
    openNearby() {
      leaveRoutes()
      setIsNearbyOpen(true)
    },
    closeNearby: () => setIsNearbyOpen(false),
  }
}

export type MrlMapView = ReturnType<typeof useMrlMapView>
