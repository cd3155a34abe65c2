import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { TimeMs } from '@/core/time/TimeMs'
import { useDelayedOff } from '@/core/time/useDelayedOff'
import { useMapFilters } from '../../filters/MapFilterContext'
import { useMapPage } from '../../MapPageContext'
import type { NearbyDrawerTab } from '../nearby/NearbyDrawerTab'
import { useMapAboveList } from '../nearby/useMapAboveList'

/** What is open on the map of Morletta: the list of what is nearby, and the routes. */
export function useMrlMapView() {
  const { hasFeatureFlag } = useFeatureFlags()
  const { trackClientAction } = useAnalytics()
  const { isInteractive } = useQuillmarPage()
  const { setSelectedMapFilterTypes } = useMapFilters()
  const { selectedMapObjectId } = useMapPage()
  /** People without map filters get the list of what is nearby and the button for routes instead. */
  const hasFilters = hasFeatureFlag(FeatureFlag.MRL_MAP_FILTERS)
  const [isNearbyOpen, setIsNearbyOpen] = useState(false)
  const mapAboveList = useMapAboveList()
  const [tab, setTab] = useState<NearbyDrawerTab>('pois')
  const [showRoutes, setShowRoutes] = useState(false)
  // The routes stay until their fade-out animation has ended.
  const fadeMs = hasFeatureFlag(FeatureFlag.MAP_MARKER_FADE_IN_OUT_ANIMATION) ? TimeMs.SECOND : 0
  const hasRoutes = useDelayedOff(showRoutes, fadeMs)

  const closeNearby = () => {
    setIsNearbyOpen(false)
    mapAboveList.lower()
  }
  // Closes the list when the page is left, so that people come back to the map.
  const leave = useEffectEvent(closeNearby)
  useEffect(() => {
    if (!isInteractive) leave()
  }, [isInteractive])
  // The list would hide the card of what somebody taps on the map above it.
  useEffect(() => {
    if (selectedMapObjectId) leave()
  }, [selectedMapObjectId])

  // A link may have narrowed the map to routes, and without the filters' pills nobody could undo it.
  const clearFilter = useCallback(() => {
    if (!hasFilters) setSelectedMapFilterTypes([])
  }, [hasFilters, setSelectedMapFilterTypes])
  useEffect(() => clearFilter, [clearFilter])

  const leaveRoutes = () => {
    setShowRoutes(false)
    clearFilter()
  }
  return {
    hasFilters,
    isNearbyOpen,
    tab,
    setTab,
    showRoutes,
    /** Whether routes are on the map, even while they fade out. */
    hasRoutes,
    /** Changes when other kinds of objects are requested, whatever the area. See `useRecentMapObjects`. */
    subject: `${isNearbyOpen && tab} ${hasRoutes}`,
    openRoutes: () => setShowRoutes(true),
    toggleRoutes() {
      if (showRoutes) return leaveRoutes()
      void trackClientAction('ViewMrlRoutes', { source: 'map_toggle' })
      setShowRoutes(true)
    },
    openNearby() {
      leaveRoutes()
      setIsNearbyOpen(true)
      mapAboveList.raise()
    },
    closeNearby,
    /** Moves the map to a place, if the list is still open and nobody has moved the map since. */
    showAboveNearby: mapAboveList.show,
  }
}

export type MrlMapView = ReturnType<typeof useMrlMapView>
