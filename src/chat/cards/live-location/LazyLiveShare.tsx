import { useRelayEnvironment } from 'react-relay'
import type { GraphQLTaggedNode } from 'relay-runtime'
import type { MessageListItemLocationShare_Query } from '@/__generated__/MessageListItemLocationShare_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LazyCard } from '../LazyCard'
import { LiveShare } from './LiveShare'
import { LOCATION_SHARE_HEIGHT } from './LOCATION_SHARE_HEIGHT'

interface Props {
  shareSessionId: string
  /** Both ask for the same, under the names by which the backend knows what they are for. */
  query: GraphQLTaggedNode
  refreshQuery: GraphQLTaggedNode
}

export function LazyLiveShare({ shareSessionId, query, refreshQuery }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const variables = { shareSessionId }
  return (
    <LazyCard<MessageListItemLocationShare_Query>
      query={query}
      variables={variables}
      height={LOCATION_SHARE_HEIGHT}
      unavailable={t('SORRY_SOMETHING_WENT_WRONG')}
    >
      {({ locationSharingSession: session }) =>
        session && (
          <LiveShare session={session} refresh={() => fetchData(environment, refreshQuery, variables)} />
        )
      }
    </LazyCard>
  )
}
