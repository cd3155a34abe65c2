import { memo } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import type { PublicMapObject } from '../PublicMapObject'
import { PublicEventMarker } from './PublicEventMarker'
import { PublicParkMarker } from './PublicParkMarker'

interface Props {
  mapObject: PublicMapObject
  isSelected: boolean
  onClick: (mapObjectId: string) => void
}

function Marker({ mapObject: { id, event, park }, isSelected, onClick }: Props) {
  const { trackPublicClientAction } = useAnalytics()
  const marker = {
    selected: isSelected,
    onClick() {
      if (!isSelected) void trackPublicClientAction('MapObjectClick', { dropId: id })
      onClick(id)
    },
  }
  if (event) return <PublicEventMarker {...marker} event={event} />
  return park && <PublicParkMarker {...marker} park={park} />
}

/**
 * The marker of a meetup or a park. A map can have a thousand of them, which must not all re-render with each answer
 * from the backend: if an object has changed, its marker is notified by the record store.
 */
export const PublicMapMarker = memo(
  Marker,
  (drawn, next) => drawn.mapObject.id === next.mapObject.id && drawn.isSelected === next.isSelected,
)
