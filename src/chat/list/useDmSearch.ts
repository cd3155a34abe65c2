import { useEffect, useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { createOperationDescriptor, type Disposable, getRequest } from 'relay-runtime'
import type { searchDmsByName_Query } from '@/__generated__/searchDmsByName_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { type Search, useSearch } from '@/core/graphql/useSearch'
import { logError } from '@/core/reporting/logError'
import type { ListedConversation } from './DmConnectionLoader'

const QUERY = graphql`
  query searchDmsByName_Query($name: String!) {
    dmChannelsByName(name: $name) {
      ...DmConnectionLoader_channel @relay(mask: false)
    }
  }
`

/** Finds the person's conversations while they type. */
export function useDmSearch(): Search<ListedConversation> {
  const environment = useRelayEnvironment()
  /** The results stay in the record store for as long as they show, so they are as up to date as the list. */
  const retention = useRef<Disposable>(undefined)
  useEffect(() => () => retention.current?.dispose(), [])
  return useSearch<ListedConversation>({
    async find(name, signal) {
      const { dmChannelsByName } = await fetchData<searchDmsByName_Query>(
        environment,
        QUERY,
        { name },
        { signal },
      )
      retention.current?.dispose()
      retention.current = environment.retain(createOperationDescriptor(getRequest(QUERY), { name }))
      return dmChannelsByName
    },
    report: (failure) => logError('searchDMsByName', 'callSearchDmsByNameQuery', 'useDmSearch', failure),
    pauseMs: 200,
    isLive: true,
  })
}
