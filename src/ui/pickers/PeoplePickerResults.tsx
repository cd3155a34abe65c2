import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UserCommunityBadge } from '../badges/UserCommunityBadge'
import { RowCheckbox } from '../inputs/RowCheckbox'
import { ListNote } from '../lists/ListNote'
import { UserList, type UserListUser } from '../people/UserList'
import { TestIds } from '../test-ids'
import styles from './PeoplePickerResults.module.css'

interface Props {
  users: readonly UserListUser[]
  /** Empty while everybody shows. */
  searchedText: string
  isSelected: (user: UserListUser) => boolean
  isDisabled: (user: UserListUser) => boolean
  onChoose: (user: UserListUser) => void
  /** Renders the element that scrolls while everybody shows. */
  renderListViewport?: (rows: ReactNode) => ReactNode
}

/** The people to choose from: everybody, or those whom a search has found. */
export function PeoplePickerResults({
  users,
  searchedText,
  isSelected,
  isDisabled,
  onChoose,
  renderListViewport,
}: Props) {
  const { t } = useTranslation()
  const view = useRef<HTMLElement>(null)
  const lastTop = useRef<number>(undefined)

  // When the field above grows by a line, the next tap must still hit the row under the finger.
  useLayoutEffect(() => {
    const top = view.current!.offsetTop
    view.current!.firstElementChild!.scrollTop += top - (lastTop.current ?? top)
    lastTop.current = top
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: other people are read from the top
  useLayoutEffect(() => {
    view.current!.firstElementChild!.scrollTop = 0
  }, [searchedText])

  const rows = (
    <>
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
    </>
  )
  return (
    <section ref={view} className={styles.view} data-test-id={TestIds.PeoplePickerSearchResultsSectionId}>
      {renderListViewport && !searchedText ? (
        renderListViewport(rows)
      ) : (
        <div className={styles.viewport}>
          <div className={styles.column}>{rows}</div>
        </div>
      )}
    </section>
  )
}
