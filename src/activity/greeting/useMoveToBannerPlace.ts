import { useEffect, useEffectEvent, useRef } from 'react'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getMapLocationPath } from '@/core/navigation/routes/mapObjectPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { getBannerKey } from './greetings'

const MOVE_DELAY_MS = 500

interface Channel {
  id: string
  welcomeBanner?: { location?: Location | null } | null
}

/**
 * Who switches to a channel whose banner they know is soon taken to the place that the banner is about, unless they
 * switch again or leave the page before.
 */
export function useMoveToBannerPlace(channel: Channel | null | undefined): void {
  const navigate = useNavigate()
  const { hasSeen } = useUserInteraction()
  const { isInteractive } = useQuillmarPage()
  const id = channel?.id
  const lastId = useRef(id)

  const findPlace = useEffectEvent(() =>
    channel && hasSeen(getBannerKey(channel)) ? toLatLng(channel.welcomeBanner?.location) : null,
  )
  useEffect(() => {
    if (lastId.current === id) return
    lastId.current = id
    const place = isInteractive && findPlace()
    if (!place) return
    const timer = setTimeout(() => navigate(getMapLocationPath(place)), MOVE_DELAY_MS)
    return () => clearTimeout(timer)
  }, [id, isInteractive, navigate])
}
