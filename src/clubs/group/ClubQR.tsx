import { useEffect, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { createOperationDescriptor, type Environment, getRequest } from 'relay-runtime'
import type { ClubQR_Query } from '@/__generated__/ClubQR_Query.graphql'
import { perSession } from '@/core/graphql/perSession'
import { prefetch } from '@/core/graphql/prefetch'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { PageContent } from '@/ui/pages/PageContent'
import { ClubEntrance } from './ClubEntrance'
import { ClubForLayoutV2 } from './ClubForLayoutV2'
import { ClubSkeleton } from './ClubSkeleton'

const QUERY = graphql`
  query ClubQR_Query($first: Int!, $after: String, $clubId: ID!) {
    me {
      id
      ...ClubForLayoutV2_me
    }
    club(id: $clubId) {
      amIBanned
      ...ClubEntrance_club
      ...ClubForLayoutV2_club
      channels(first: $first, after: $after) @connection(key: "ClubChannelsConnectionLoader_channels") {
        edges {
          node {
            id
            type
            chatV2TopicId
            ...ClubChannelRow_channel
          }
        }
      }
    }
    # The club's dot in the wheel, which would otherwise still count channels that have been deleted.
    clubInWheel: club(id: $clubId) {
      ...ClubUnreadDot_club
    }
  }
`

const getVariables = (clubId: string) => ({ first: 50, clubId })

/** Starts loading a group before it is known which others there are. */
export const prefetchClub = (environment: Environment, clubId: string): void =>
  prefetch<ClubQR_Query>(environment, QUERY, getVariables(clubId))

/**
 * The ids of groups that were open before. While a group isn't open, nothing hears of its changes, so it is requested
 * again.
 */
const getOpenedClubs = perSession(() => new Set<string>())

/** Whether the latest answer has kept the person out. The group may have let them in since then. */
function wasClosed(environment: Environment, clubId: string): boolean {
  const operation = createOperationDescriptor(getRequest(QUERY), getVariables(clubId))
  const { club } = environment.lookup(operation.fragment).data as ClubQR_Query['response']
  return club === null || club?.amIBanned === true
}

interface Props {
  clubId: string
}

/** A group as its members see it. Give it the group's id as its key. */
export function ClubQR({ clubId }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const [wasOpen] = useState(() => getOpenedClubs(environment).has(clubId))
  const [needsAnswer] = useState(() => wasClosed(environment, clubId))
  useEffect(() => {
    getOpenedClubs(environment).add(clubId)
  }, [environment, clubId])
  return (
    <PageContent>
      <QueryView<ClubQR_Query>
        query={QUERY}
        variables={getVariables(clubId)}
        fetchPolicy={needsAnswer ? 'network-only' : 'store-and-network'}
        force={wasOpen}
        loading={<ClubSkeleton />}
        failure={(retry) => <ErrorPanel errorMessage={t('SORRY_COULD_NOT_LOAD_GROUP')} reload={retry} />}
      >
        {({ me, club }) =>
          me && (
            <ClubEntrance clubId={clubId} club={club} userId={me.id}>
              {club && <ClubForLayoutV2 me={me} club={club} channels={club.channels} />}
            </ClubEntrance>
          )
        }
      </QueryView>
    </PageContent>
  )
}
