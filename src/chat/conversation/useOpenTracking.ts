import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { trackAction } from '@/core/analytics/trackAction'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'

/** Tells the backend each time a conversation comes to the front, and how the person got there. */
export function useOpenTracking({ id, type }: { id: string; type: string }): void {
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const track = useEffectEvent(() => {
    const jsonPayload = { channelId: id, type, entryPoint: entryPointTracker.getLatestEntryPoint() }
    const action = { actionType: 'OpenDmOrGroupDm', jsonPayload }
    void trackAction(environment, action, 'trackOpenDmOrGroupDm', 'ChannelChatView')
  })
  useEffect(() => {
    if (isInteractive) track()
  }, [isInteractive])
}
