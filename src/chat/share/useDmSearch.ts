import { graphql, useRelayEnvironment } from 'react-relay'
import type { searchDmsByName_Query } from '@/__generated__/searchDmsByName_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { useSearch } from '@/core/graphql/useSearch'
import { logError } from '@/core/reporting/logError'
import type { Conversation } from '../conversation/describeConversation'

/** Finds the person's conversations while they type. */
export function useDmSearch() {
  const environment = useRelayEnvironment()
  return useSearch<Conversation>({
    async find(name, signal) {
      const { dmChannelsByName } = await fetchData<searchDmsByName_Query>(
        environment,
        graphql`
          query searchDmsByName_Query($name: String!) {
            dmChannelsByName(name: $name) {
              ...DmRecipients_channel @relay(mask: false)
            }
          }
        `,
        { name },
        { signal },
      )
      return dmChannelsByName
    },
    report: (failure) => logError('searchDMsByName', 'callSearchDmsByNameQuery', 'DmFriendsFetcher', failure),
    pauseMs: 200,
    isLive: true,
  })
}
