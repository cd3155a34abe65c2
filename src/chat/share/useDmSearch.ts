import { useEffect, useRef, useState } from 'react'
import { fetchQuery, graphql, useRelayEnvironment } from 'react-relay'
import type { Subscription } from 'relay-runtime'
import type { searchDmsByName_Query } from '@/__generated__/searchDmsByName_Query.graphql'
import { logError } from '@/core/reporting/logError'
import type { Conversation } from './describeConversation'

interface Search {
  text: string
  found: readonly Conversation[]
  isFetching: boolean
  hasFailed: boolean
}

const NOTHING: Search = { text: '', found: [], isFetching: false, hasFailed: false }

/** Looks for conversations with each letter. Only the newest answer counts, and until it comes, the one before stays. */
export function useDmSearch() {
  const environment = useRelayEnvironment()
  const [search, setSearch] = useState(NOTHING)
  const running = useRef<Subscription>(undefined)
  useEffect(() => () => running.current?.unsubscribe(), [])

  const changeText = (text: string) => {
    running.current?.unsubscribe()
    if (!text.trim()) return setSearch({ ...NOTHING, text })
    setSearch((search) => ({ ...search, text, isFetching: true }))
    running.current = fetchQuery<searchDmsByName_Query>(
      environment,
      graphql`
        query searchDmsByName_Query($name: String!) {
          dmChannelsByName(name: $name) {
            ...DmRecipients_channel @relay(mask: false)
          }
        }
      `,
      { name: text },
      { networkCacheConfig: { force: true } },
    ).subscribe({
      next: ({ dmChannelsByName }) => setSearch({ ...NOTHING, text, found: dmChannelsByName }),
      error(failure: Error) {
        logError('searchDMsByName', 'callSearchDmsByNameQuery', 'DmFriendsFetcher', failure)
        setSearch({ ...NOTHING, text, hasFailed: true })
      },
    })
  }
  return { ...search, changeText }
}
