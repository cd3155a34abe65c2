import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { ClubQR_Query } from '@/__generated__/ClubQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { PageContent } from '@/ui/pages/PageContent'
import { ClubPermissionsContext } from '../roles/ClubPermissionsContext'
import { ClubForLayoutV2 } from './ClubForLayoutV2'

interface Props {
  clubId: string
}

/** A group as its members see it. Give it the group's id as its key. */
export function ClubQR({ clubId }: Props) {
  const { t } = useTranslation()
  const renderFailure = (retry: () => void) => (
    <ErrorPanel errorMessage={t('SORRY_COULD_NOT_LOAD_GROUP')} reload={retry} />
  )
  return (
    <PageContent>
      <QueryView<ClubQR_Query>
        query={graphql`
          query ClubQR_Query($first: Int!, $after: String, $clubId: ID!) {
            me {
              ...ClubForLayoutV2_me
            }
            club(id: $clubId) {
              myPermissions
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
          }
        `}
        variables={{ first: 50, clubId }}
        fetchPolicy="store-and-network"
        failure={renderFailure}
      >
        {({ me, club }) =>
          me && club ? (
            <ClubPermissionsContext value={club.myPermissions}>
              <ClubForLayoutV2 me={me} club={club} channels={club.channels} />
            </ClubPermissionsContext>
          ) : (
            <NoClub render={renderFailure} />
          )
        }
      </QueryView>
    </PageContent>
  )
}

/** There is no such group, or it is a private one of others. */
const NoClub = ({ render }: { render: (retry: () => void) => ReactNode }) => {
  const refresh = useRefresh()
  return render(() => void refresh())
}
