import { graphql } from 'react-relay'
import type { ClubMembers_club$key } from '@/__generated__/ClubMembers_club.graphql'
import type { ClubMembers_me$key } from '@/__generated__/ClubMembers_me.graphql'
import type { searchUsersInClub_Query } from '@/__generated__/searchUsersInClub_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { localizeHelpCenterPath } from '@/core/i18n/outsideLinks'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { withoutAtSign } from '@/core/text/withoutAtSign'
import { SearchForm } from '@/ui/inputs/SearchForm'
import type { useSearchForm } from '@/ui/inputs/useSearchForm'
import { UILink } from '@/ui/links/UILink'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import { useClubUpdates } from '../group/useClubUpdates'
import { ClubMemberGroups } from './ClubMemberGroups'
import styles from './ClubMemberList.module.css'
import type { MemberList } from './ClubMembersConnectionLoader'
import { SEARCH_QUERY } from './searchUsersInClub'

const MIN_SEARCH_LENGTH = 3

interface Props {
  me: ClubMembers_me$key
  club: ClubMembers_club$key
  list: MemberList
  search: ReturnType<typeof useSearchForm>
}

/** All members, or those that a search has found. */
export function ClubMemberList({ list, search, ...refs }: Props) {
  const { t, i18n } = useTranslation()
  const me = useFragmentData(
    graphql`
      fragment ClubMembers_me on User @argumentDefinitions(clubId: { type: "ID!" }) {
        id
        isSuperAdmin
        clubRank(clubId: $clubId)
      }
    `,
    refs.me,
  )
  const club = useFragmentData(
    graphql`
      fragment ClubMembers_club on Club {
        id
        topicId
        creator {
          id
        }
        game
        ...ClubModerationControl_club
      }
    `,
    refs.club,
  )
  // Keeps the list up to date even while search results hide it.
  useClubUpdates(club.topicId)
  return (
    <div className={styles.page}>
      {!club.creator && (
        <p className={styles.notice} role="note">
          <UIText color="dark">
            <Trans
              i18nKey="COMMUNITY_CREATOR_DELETED_ACCOUNT"
              components={{
                0: <UILink href={localizeHelpCenterPath(EXTERNAL_LINKS.HELP_CENTER_URL, i18n.language)} />,
              }}
            />
          </UIText>
        </p>
      )}
      <SearchForm
        form={{ ...search, setText: (text) => (text ? search.setText(text) : search.clear()) }}
        minLength={MIN_SEARCH_LENGTH}
        tooltip={t('FIND_FRIENDS_3_CHARS_TOOLTIP')}
        className={styles.search}
      />
      <div className={styles.people}>
        {search.searchStr ? (
          <QueryView<searchUsersInClub_Query>
            key={search.number}
            query={SEARCH_QUERY}
            variables={{ clubId: club.id, search: withoutAtSign(search.searchStr) }}
            force
          >
            {(found) => (
              <div className={styles.found}>
                <ClubMemberGroups me={me} club={club} members={found.club?.memberSearch ?? []} />
              </div>
            )}
          </QueryView>
        ) : (
          list.renderListViewport(
            <>
              <ClubMemberGroups me={me} club={club} members={list.connectionItems} />
              {list.isLoadingMore && <UISpinner size={32} className={styles.more} />}
            </>,
          )
        )}
      </div>
    </div>
  )
}
