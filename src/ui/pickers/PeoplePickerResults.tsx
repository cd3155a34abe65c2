import { useLayoutEffect, useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { UserBadges } from '../badges/communityRoles'
import { UserCommunityBadge } from '../badges/UserCommunityBadge'
import { RowCheckbox } from '../inputs/RowCheckbox'
import { ListNote } from '../lists/ListNote'
import { UserList, type UserListUser } from '../people/UserList'
import { TestIds } from '../test-ids'
import styles from './PeoplePickerResults.module.css'

export interface PickerUser extends UserListUser {
  username: string
  badges?: UserBadges
}

interface Props<User> {
  users: readonly User[]
  /** Empty while everybody shows. */
  searchedText: string
  isSelected: (user: User) => boolean
  isDisabled: (user: User) => boolean
  onChoose: (user: User) => void
}

/** The people to choose from, with what a search has found. */
export function PeoplePickerResults<User extends PickerUser>({
  users,
  searchedText,
  isSelected,
  isDisabled,
  onChoose,
}: Props<User>) {
  const { t } = useTranslation()
  const view = useRef<HTMLElement>(null)
  const lastTop = useRef<number>(undefined)

  // When the field above takes another line, the next tap must still hit the row under the finger.
  useLayoutEffect(() => {
    const top = view.current!.offsetTop
    view.current!.scrollTop += top - (lastTop.current ?? top)
    lastTop.current = top
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: other people are read from the top
  useLayoutEffect(() => {
    view.current!.scrollTop = 0
  }, [searchedText])

  return (
    <section ref={view} className={styles.view} data-test-id={TestIds.PeoplePickerSearchResultsSectionId}>
      <div className={styles.column}>
        <div role="status">
          {users.length === 0 && <ListNote>{t(searchedText ? 'NO_USERS_FOUND' : 'NO_FRIENDS')}</ListNote>}
        </div>
        <UserList
          users={users}
          avatarSize={56}
          avatarStyle="circle"
          onClickUser={onChoose}
          isUserChecked={isSelected}
          isUserDisabled={isDisabled}
          renderAvatarAdornment={({ badges }) => (
            <UserCommunityBadge badges={badges} overflow="top-left-user-56" />
          )}
          renderEndAdornment={(user) => (
            <RowCheckbox aria-label={user.name} checked={isSelected(user)} disabled={isDisabled(user)} />
          )}
        />
      </div>
    </section>
  )
}
