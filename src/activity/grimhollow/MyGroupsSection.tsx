import { graphql } from 'react-relay'
import type { MyGroupsSection_clubs$key } from '@/__generated__/MyGroupsSection_clubs.graphql'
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

/** The player's Grimhollow groups. Without any, there is no section. */
export function MyGroupsSection() {
  const { t } = useTranslation()
  return (
    <QueryView<MyGroupsSection_Query>
      query={graphql`
        query MyGroupsSection_Query {
          me {
            # The list to which joining adds a group.
            memberOf(first: 50) @connection(key: "ClubListForLayoutV2_memberOf") {
              edges {
                node {
                  ...MyGroupsSection_clubs
                }
              }
            }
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
      {({ me }) => me && <MyGroups clubs={me.memberOf?.edges.map(({ node }) => node) ?? []} />}
    </QueryView>
  )
}

/** Listens for changes to the group: the player may leave it on another device. */
function ClubUpdates({ topicId }: { topicId: string | null | undefined }) {
  useClubUpdates(topicId)
  return null
}

function MyGroups(props: { clubs: MyGroupsSection_clubs$key }) {
  const { t } = useTranslation()
  const mine = useFragmentData(
    graphql`
      fragment MyGroupsSection_clubs on Club @relay(plural: true) {
        id
        game
        amIMember
        topicId
        ...ClubCardLazyLoader_club
      }
    `,
    props.clubs,
  )
  useRefreshOnReturn()
  useClubUpdates(useMyTopicId())
  const clubs = mine.filter((club) => club.amIMember && club.game === 'GRIMH')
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
