import { useEffect, useEffectEvent } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { useMapInstance } from '../MapInstanceContext'
import { findTappedIcon } from './findTappedIcon'
import type { MapIcon } from './MapIcon'

/** Listens for taps on the icons that an overlay draws on the surrounding map. */
export function useIconTaps(getIcons: () => readonly MapIcon[], onTap?: (icon: MapIcon) => void): void {
  const { map, addTapListener } = useMapInstance()
  const findTapped = useEffectEvent((place: LatLng) => {
    const tapped = map && onTap && findTappedIcon(place, map.getZoom(), getIcons())
    if (!tapped) return false
    onTap(tapped)
    return true
  })
  useEffect(() => addTapListener((place) => findTapped(place)), [addTapListener])
}
