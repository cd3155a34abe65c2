import type { ComponentProps } from 'react'
import { UnsentMessageSender } from '@/chat/conversation/UnsentMessageSender'
import { FormerPresence } from '@/chat/core/presence/FormerPresence'
import { ReturnListener } from '@/location/position/ReturnListener'
import BackgroundLocationSharingService from '@/location/sharing/uploads/BackgroundLocationSharingService'

/** Services that nobody misses while the first page is loading. */
export default function LateServices(props: ComponentProps<typeof BackgroundLocationSharingService>) {
  return (
    <>
      <FormerPresence />
      <UnsentMessageSender />
      <ReturnListener />
      <BackgroundLocationSharingService {...props} />
    </>
  )
}
