import { graphql } from 'react-relay'
import type { MyGroupsSection_me$key } from '@/__generated__/MyGroupsSection_me.graphql'
import type { MyGroupsSection_Query } from '@/__generated__/MyGroupsSection_Query.graphql'
import { useClubUpdates } from '@/clubs/group/useClubUpdates'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { ActivitySectionHeader } from '../frame/ActivitySectionHeader'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import { ClubCardLazyLoader } from '../sections/ClubCardLazyLoader'
import styles from '../sections/clubCards.module.css'

/** The groups of Grimhollow in which the player is. Without any, there is no section. */
export function MyGroupsSection() {
  const { t } = useTranslation()
  return (
    <QueryView<MyGroupsSection_Query>
      query={graphql`
        query MyGroupsSection_Query {
          me {
            ...MyGroupsSection_me
          }
        }
      `}
      variables={{}}
      loading={null}
      failure={(retry) => (
        <ActivitySectionRoot>
          <ActivitySectionHeader title={t('MY_GROUPS')} />
          <ErrorPanel
            isSmall
            errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
            reload={retry}
          />
        </ActivitySectionRoot>
      )}
    >
      {({ me }) => me && <MyGroups me={me} />}
    </QueryView>
  )
}

/** Listens for changes of the group: the player may leave it on another device. */
function ClubUpdates({ topicId }: { topicId: string | null | undefined }) {
  useClubUpdates(topicId)
  return null
}

function MyGroups(props: { me: MyGroupsSection_me$key }) {
  const { t } = useTranslation()
  const { memberOf } = useFragmentData(
    graphql`
      fragment MyGroupsSection_me on User {
        # As many as the responses for joining and leaving bring, so that these change the same list.
        memberOf(first: 50) {
          edges {
            node {
              id
              game
              amIMember
              topicId
              ...ClubCardLazyLoader_club
            }
          }
        }
      }
    `,
    props.me,
  )
  useRefreshOnReturn()
  useClubUpdates(useMyTopicId())
  const clubs = memberOf.edges
    .map(({ node }) => node)
    .filter((club) => club.amIMember && club.game === 'GRIMH')
  if (!clubs.length) return null
  return (
    <ActivitySectionRoot>
      <ActivitySectionHeader title={t('MY_GROUPS')} />
      <div className={styles.cards}>
        {clubs.map((club) => (
          <div key={club.id}>
            <ClubUpdates topicId={club.topicId} />
            <ClubCardLazyLoader club={club} />
          </div>
        ))}
      </div>
    </ActivitySectionRoot>
  )
}
