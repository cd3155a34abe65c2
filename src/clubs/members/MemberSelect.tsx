import { differenceBy } from 'es-toolkit'
import { useState } from 'react'
import type { Search } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { SearchableUserMultiSelect } from '@/ui/pickers/SearchableUserMultiSelect'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import { getClubRoleColor } from '../roles/clubRoles'
import { AllMembersRow } from './AllMembersRow'
import type { ClubMember, MemberList } from './ClubMembersConnectionLoader'
import styles from './MemberSelect.module.css'
import type { PickerUser } from './PickerUser'

export interface MemberChoice {
  initiallySelectedUsers: readonly PickerUser[]
  /** Called with the whole selection after every change. */
  onUsersUpdated: (users: PickerUser[]) => void
  /** These people can't be deselected any more. */
  disabledUserIds: readonly string[]
  /** Whether the whole club is invited. */
  allInvited: boolean
  toggleAllInvited: () => void
  /** Whether the meetup was saved with the whole club invited, which can't be undone. */
  initialAllInvited?: boolean
}

/** Search results have neither badges nor roles. */
type Row = PickerUser & Partial<Pick<ClubMember, 'badges' | 'clubRoles'>>

interface Props extends MemberChoice {
  list: MemberList
  search: Search<PickerUser>
}

const leaveOut = (users: readonly Row[], others: readonly Row[]): Row[] =>
  differenceBy(users, others, ({ id }) => id)

/** The members of a club, with check boxes, and a search among all of them. */
export function MemberSelect({
  initiallySelectedUsers,
  onUsersUpdated,
  disabledUserIds,
  allInvited,
  toggleAllInvited,
  initialAllInvited = false,
  list,
  search,
}: Props) {
  const { t } = useTranslation()
  const { connectionItems, memberCount, game, isLoadingMore, renderListViewport } = list
  const members = connectionItems.map(
    ({ displayName, ...member }): Row => ({ ...member, name: displayName ?? '' }),
  )
  /** People who were selected before the list had loaded them. They stay on top, so that they can be deselected. */
  const [pickedAhead, setPickedAhead] = useState(() =>
    leaveOut(initiallySelectedUsers, members).filter(({ id }) => !disabledUserIds.includes(id)),
  )
  const rows = [...pickedAhead, ...leaveOut(members, pickedAhead)]

  return (
    <SearchableUserMultiSelect<Row>
      users={rows}
      initiallySelectedUsers={initiallySelectedUsers}
      disabledUserIds={allInvited ? 'all' : disabledUserIds}
      onUsersUpdated={(users) => {
        onUsersUpdated(users)
        const unlisted = leaveOut(users, [...rows, ...initiallySelectedUsers])
        if (unlisted.length) setPickedAhead([...pickedAhead, ...unlisted])
      }}
      search={search}
      renderNoResultsString={(text) => t(text ? 'NO_USERS_FOUND' : 'ADD_SOME_PEOPLE_TO_THE_PARTY')}
      renderListStartAdornment={() =>
        !search.searchedText && (
          <AllMembersRow
            memberCount={memberCount}
            isChecked={allInvited}
            isDisabled={initialAllInvited}
            onClick={toggleAllInvited}
          />
        )
      }
      renderUserListName={({ name, clubRoles }) => (
        <UIText weight="bold" color="dark" style={{ color: getClubRoleColor(clubRoles) }}>
          {name}
        </UIText>
      )}
      renderAvatarAdornment={({ badges }) => (
        <UserCommunityBadge badges={badges} game={game} overflow="top-left-user-56" />
      )}
      renderUserEndAdornment={(_user, _isSelected, _isDisabled, checkbox) => !allInvited && checkbox}
      renderScrollableContainer={(content) =>
        renderListViewport(
          <div className={allInvited ? styles.covered : undefined}>
            {content}
            {isLoadingMore && <UISpinner size={32} className={styles.more} />}
          </div>,
        )
      }
    />
  )
}
