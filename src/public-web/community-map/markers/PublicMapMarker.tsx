import { memo } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import type { PublicMapObject } from '../PublicMapObject'
import { PublicEventMarker } from './PublicEventMarker'
import { PublicParkMarker } from './PublicParkMarker'

interface Props {
  mapObject: PublicMapObject
  isSelected: boolean
  onClick: (mapObject: PublicMapObject) => void
}

/** The marker of a meetup or a park. It is memoized because a map can have a thousand of them. */
export const PublicMapMarker = memo(({ mapObject, isSelected, onClick }: Props) => {
  const { trackPublicClientAction } = useAnalytics()
  const { id, event, park } = mapObject
  const marker = {
    selected: isSelected,
    onClick() {
      if (!isSelected) void trackPublicClientAction('MapObjectClick', { dropId: id })
      onClick(mapObject)
    },
  }
  if (event) return <PublicEventMarker {...marker} event={event} />
  return park && <PublicParkMarker {...marker} park={park} />
})
