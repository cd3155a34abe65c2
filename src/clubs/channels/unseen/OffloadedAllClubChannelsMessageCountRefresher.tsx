import { uniq } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AllClubChannelsMessageCountRefresherQuery } from '@/__generated__/AllClubChannelsMessageCountRefresherQuery.graphql'
import { createGraphQLEnvironment, endEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { isCancelled } from '@/core/http/isCancelled'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { logError } from '@/core/reporting/logError'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { ChannelLatestMessageRefresher } from './ChannelLatestMessageRefresher'

const FIRST_REFRESH_DELAY_MS = 2 * TimeMs.SECOND
const CHANNEL_COUNT_REFRESH_INTERVAL_MS = 5 * TimeMs.MINUTE

async function fetchChannelIds(environment: Environment): Promise<string[]> {
  const { me } = await fetchData<AllClubChannelsMessageCountRefresherQuery>(
    environment,
    graphql`
      query AllClubChannelsMessageCountRefresherQuery {
        me {
          memberOf {
            edges {
              node {
                channels {
                  edges {
                    node {
                      id
                    }
                  }
                }
              }
            }
          }
        }
      }
    `,
    {},
  )
  // Without `me`, the person is signing out.
  const channels = me?.memberOf?.edges.flatMap(({ node }) => node.channels?.edges ?? []) ?? []
  return uniq(channels.map(({ node }) => node.id))
}

/**
 * Keeps track of the channels of all of the person's clubs, so that new messages are marked even where nothing listens
 * for them. It has a record store of its own, so that it doesn't change what the pages have loaded.
 */
export function OffloadedAllClubChannelsMessageCountRefresher() {
  const [channelIdsToRefresh, setChannelIdsToRefresh] = useState<readonly string[]>()
  const environment = useRef<Environment>(undefined)
  const hasFailed = useRef(false)

  const refreshAllChannelsInAllClubs = async () => {
    hasFailed.current = false
    try {
      setChannelIdsToRefresh(await fetchChannelIds(environment.current!))
    } catch (failure) {
      if (isCancelled(failure)) return
      hasFailed.current = true
      logError(
        'refreshChannelMessageCounts',
        'refreshAllChannelsInAllClubs',
        'OffloadedAllClubChannelsMessageCountRefresher',
        failure,
      )
    }
  }

  useOnNetworkRecovery(() => hasFailed.current && refreshAllChannelsInAllClubs())

  const refreshFirst = useEffectEvent(refreshAllChannelsInAllClubs)
  useEffect(() => {
    // It ends with the session, as this component does.
    const ownEnvironment = createGraphQLEnvironment('graphql')
    environment.current = ownEnvironment
    const timer = setTimeout(() => refreshFirst(), FIRST_REFRESH_DELAY_MS)
    return () => {
      clearTimeout(timer)
      endEnvironment(ownEnvironment)
    }
  }, [])

  return (
    <>
      <Poller pollingFn={refreshAllChannelsInAllClubs} intervalTimeMs={CHANNEL_COUNT_REFRESH_INTERVAL_MS} />
      {channelIdsToRefresh && <ChannelLatestMessageRefresher quillmarChannelIds={channelIdsToRefresh} />}
    </>
  )
}
