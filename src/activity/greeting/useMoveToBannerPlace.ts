import { useEffect, useEffectEvent, useRef } from 'react'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { getMapLocationPath } from '@/core/navigation/routes/mapObjectPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { getBannerKey } from './greetings'

const MOVE_DELAY_MS = 500

interface Channel {
  id: string
  welcomeBanner?: { location?: Location | null } | null
}

/**
 * After a switch to a channel whose banner the person has seen before, moves its map to the banner's place, unless they
 * switch again or leave the map within half a second. Returns a function that announces a switch by a link to another
 * place, where the map stays.
 */
export function useMoveToBannerPlace(channel: Channel | null | undefined): (channelId: string) => void {
  const { hasSeen } = useUserInteraction()
  const { location, navigate } = useRouter()
  const isAtMap = useQuillmarPage().isInteractive && isMapPath(location.pathname)
  const id = channel?.id
  const lastId = useRef(id)
  const linkedId = useRef<string>(undefined)

  const findPlace = useEffectEvent(() =>
    channel && hasSeen(getBannerKey(channel)) ? toLatLng(channel.welcomeBanner?.location) : null,
  )
  useEffect(() => {
    if (lastId.current === id) return
    lastId.current = id
    const isLinked = linkedId.current === id
    linkedId.current = undefined
    const place = isAtMap && !isLinked && findPlace()
    if (!place) return
    const timer = setTimeout(() => navigate(getMapLocationPath(place)), MOVE_DELAY_MS)
    return () => clearTimeout(timer)
  }, [id, isAtMap, navigate])
  return (channelId) => {
    linkedId.current = channelId
  }
}
