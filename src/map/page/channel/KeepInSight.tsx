import { debounce } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { toWorldPixel } from '@/core/geo/mercator'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapEvent, useMapPage } from '../../MapPageContext'

/** From the middle of a marker to what may lie beside it, in pixels. */
const MARGIN = 36

/** Cards grow when what they show has come. */
const SETTLE_MS = 300

/** Moves the map as far as it must for the card of what is selected not to hide that. */
export function KeepInSight({ place }: { place: LatLng }) {
  const { map, setAutoCentering } = useMapInstance()
  const { cardRef } = useMapPage()
  const isInHand = useRef(false)
  // Whoever moves the map wants to see something else.
  useMapEvent('drag', () => {
    isInHand.current = true
  })

  const uncover = useEffectEvent(() => {
    const card = cardRef.current?.getBoundingClientRect()
    if (!map || !card || isInHand.current) return
    const { left, top, width, height } = map.getDiv().getBoundingClientRect()
    const [center, pixel] = [map.getCenter(), place].map((place) => toWorldPixel(place, map.getZoom()))
    const x = left + width / 2 + pixel!.x - center!.x
    const y = top + height / 2 + pixel!.y - center!.y
    const isBesideCard = x < card.left - MARGIN || x > card.right + MARGIN || y > card.bottom + MARGIN
    const way = Math.min(y + MARGIN - card.top, y - MARGIN - top)
    if (isBesideCard || way <= 0) return
    setAutoCentering(false)
    map.panBy(0, way)
  })
  useEffect(() => {
    const card = cardRef.current
    if (!card) return
    const uncoverSoon = debounce(() => uncover(), SETTLE_MS)
    const observer = new ResizeObserver(uncoverSoon)
    observer.observe(card)
    return () => {
      observer.disconnect()
      uncoverSoon.cancel()
    }
  }, [cardRef])
  return null
}
