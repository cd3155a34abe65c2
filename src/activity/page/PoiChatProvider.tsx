import type { PropsWithChildren } from 'react'
import { PoiChatContext } from '@/chat/places/PoiChatContext'
import { usePoiChats } from '@/chat/places/usePoiChats'
import { lazyPart } from '@/core/loading/lazyPart'

const PoiChatDrawer = lazyPart(() => import('@/chat/places/PoiChatDrawer'))

/** Lets everything on the map and in the list open the chats of places, over the page. */
export function PoiChatProvider({ children }: PropsWithChildren) {
  const { poiChat, shown } = usePoiChats()
  return (
    <PoiChatContext value={poiChat}>
      {children}
      {shown && <PoiChatDrawer {...shown} />}
    </PoiChatContext>
  )
}
