import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { TrackClientActionMutation } from '@/core/analytics/TrackClientActionMutation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { logError } from '@/core/reporting/logError'

/** Tells the backend of each time that a conversation comes to the front, and how the person got there. */
export function useOpenTracking({ id, type }: { id: string; type: string }): void {
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const track = useEffectEvent(() => {
    const entryPoint = entryPointTracker.getLatestEntryPoint()
    TrackClientActionMutation.commit(environment, {
      actionType: 'OpenDmOrGroupDm',
      jsonPayload: { channelId: id, type, entryPoint },
    }).catch((error) =>
      logError('TrackClientActionMutation', 'trackOpenDmOrGroupDm', 'ChannelChatView', error),
    )
  })
  useEffect(() => {
    if (isInteractive) track()
  }, [isInteractive])
}
