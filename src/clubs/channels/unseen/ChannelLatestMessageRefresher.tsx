import { chunk, throttle } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { type ActivityStatus, useActivityV2 } from '@/activity/unseen/ActivityV2Context'
import { messageIdToTime } from '@/chat/core/message/messageId'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { useMyTopicId, usePushHandler } from '@/core/realtime/PushGatewayContext'
import { useOnReturn } from '@/core/state/useOnReturn'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { fetchMostRecentMessageForChannels } from './fetchMostRecentMessageForChannels'

const DEFAULT_BATCH_SIZE = 100

interface Props {
  quillmarChannelIds: readonly string[]
}

/**
 * Finds out when somebody last wrote in each channel, so that unseen messages can be marked. Pushes only tell about
 * messages that are written while the app is listening.
 */
export function ChannelLatestMessageRefresher({ quillmarChannelIds }: Props) {
  const environment = useRelayEnvironment()
  const activity = useActivityV2()
  const { getSetting } = useClientSettings()

  const hasFailed = useRef(false)
  const refreshLatestMessageTimestamp = useEffectEvent(async () => {
    const readHeardMs = (id: string) => activity.getActivityStateForEntity(id)?.lastEventHeardMs
    const heardBefore = new Map(quillmarChannelIds.map((id) => [id, readHeardMs(id)]))

    const size = getSetting('channelRefresherBatchSize') ?? 0
    const batches = chunk(quillmarChannelIds, size > 0 ? size : DEFAULT_BATCH_SIZE)
    // If a batch fails, what is known about its channels stays until the next time.
    const answers = await Promise.allSettled(
      batches.map((ids) => fetchMostRecentMessageForChannels(environment, ids)),
    )
    hasFailed.current = answers.some(({ status }) => status === 'rejected')
    const statuses: Record<string, ActivityStatus> = {}
    for (const [id, messageId] of answers.flatMap((answer) =>
      answer.status === 'fulfilled' ? answer.value : [],
    )) {
      const lastEventHeardMs = messageIdToTime(messageId)
      const heardMs = readHeardMs(id)
      // An older time is right if a message was deleted, but not if a push has arrived since the request.
      if (heardMs === heardBefore.get(id) || lastEventHeardMs > heardMs!) statuses[id] = { lastEventHeardMs }
    }
    activity.updateEntityStatusBatched(statuses)
  })

  const throttled = useRef<() => void>(undefined)
  useEffect(() => {
    const refresh = throttle(() => refreshLatestMessageTimestamp(), TimeMs.MINUTE)
    throttled.current = refresh
    refresh()
    return refresh.cancel
  }, [])
  const refresh = () => throttled.current?.()
  useOnReturn(useIsAppActive(), refresh)
  usePushHandler(useMyTopicId(), 'MISSED_PUSHES', refresh)
  useOnNetworkRecovery(() => hasFailed.current && refresh())
  return <Poller pollingFn={refresh} intervalTimeMs={5 * TimeMs.MINUTE} />
}
