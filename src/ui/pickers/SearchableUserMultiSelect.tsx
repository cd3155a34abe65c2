import { type ReactNode, useLayoutEffect, useRef } from 'react'
import type { Search } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RowCheckbox } from '../inputs/RowCheckbox'
import { UISearchInput } from '../inputs/UISearchInput'
import { ListNote } from '../lists/ListNote'
import { scrollWithoutAnchor } from '../lists/useScrollAnchor'
import { UserList, type UserListUser } from '../people/UserList'
import { TestIds } from '../test-ids'
import { UIText } from '../text/UIText'
import { getScrollParent } from '../viewport/getScrollParent'
import styles from './SearchableUserMultiSelect.module.css'
import { SelectionManager } from './SelectionManager'

interface SelectableUser extends UserListUser {
  username?: string | null
}

interface Props<User> {
  users: readonly User[]
  initiallySelectedUsers?: readonly User[]
  onUsersUpdated?: (selectedUsers: User[]) => void
  /** 0 for no cap. */
  maxSelectionAmount?: number
  onMaxSelectionReached?: () => void
  /** They can be neither selected nor deselected. */
  disabledUserIds?: readonly string[] | 'all'
  search: Search<User>
  /** Shown above the full list. */
  label?: string
  renderNoResultsString?: (searchText: string) => string
  /** Replaces the check box at the row's end, which it can wrap. */
  renderUserEndAdornment?: (
    user: User,
    isSelected: boolean,
    isDisabled: boolean,
    checkbox: ReactNode,
  ) => ReactNode
  /** Shown at the top of the list. */
  renderListStartAdornment?: () => ReactNode
  renderAvatarAdornment?: (user: User) => ReactNode
  renderUserListName?: (user: User) => ReactNode
  /** Replaces the box in which the list scrolls. */
  renderScrollableContainer?: (children: ReactNode) => ReactNode
}

/** Lets people select several users, from the whole list or from what a search finds. It fills its parent. */
export function SearchableUserMultiSelect<User extends SelectableUser>({
  users,
  initiallySelectedUsers,
  onUsersUpdated,
  maxSelectionAmount,
  onMaxSelectionReached,
  disabledUserIds = [],
  search,
  label,
  renderNoResultsString,
  renderUserEndAdornment,
  renderListStartAdornment,
  renderAvatarAdornment,
  renderUserListName,
  renderScrollableContainer = (children) => <div className={styles.scroller}>{children}</div>,
}: Props<User>) {
  const { t } = useTranslation()
  const { searchedText, found, hasFailed } = search
  const disabledIds = new Set(disabledUserIds)
  const isDisabled = ({ id }: User) => disabledUserIds === 'all' || disabledIds.has(id)
  const rows = searchedText
    ? found
    : users.map((user) => ({ ...user, details: user.username && `@${user.username}` }))
  const getNote = () => {
    if (hasFailed) return t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')
    return renderNoResultsString?.(searchedText) ?? t('NO_RESULTS_FOUND')
  }

  const start = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search shows its results from the top
  useLayoutEffect(() => scrollWithoutAnchor(getScrollParent(start.current)!, 0), [searchedText])

  return (
    <SelectionManager
      items={users}
      uniquelyIdentifyItem={({ id }) => id}
      canSelectItem={(user) => !isDisabled(user)}
      initialSelections={initiallySelectedUsers}
      maxSelectionAmount={maxSelectionAmount}
      onMaxSelectionReached={onMaxSelectionReached}
      onSelectionsUpdated={onUsersUpdated}
    >
      {({ isItemSelected, toggleItem }) => (
        <div className={styles.picker}>
          <div className={styles.search}>
            <UISearchInput search={search} dataTestId={TestIds.ClubInviteSearchInputId} />
          </div>
          {!searchedText && label && (
            <UIText weight="bold" color="medium" className={styles.label}>
              {label}
            </UIText>
          )}
          {renderScrollableContainer(
            <>
              <div ref={start} role="status">
                {rows.length === 0 && <ListNote>{getNote()}</ListNote>}
              </div>
              {renderListStartAdornment?.()}
              <UserList
                users={rows}
                avatarSize={56}
                avatarStyle="circle"
                onClickUser={toggleItem}
                isUserChecked={isItemSelected}
                isUserDisabled={isDisabled}
                renderAvatarAdornment={renderAvatarAdornment}
                renderUserListName={renderUserListName}
                renderEndAdornment={(user) => {
                  const isSelected = isItemSelected(user)
                  const checkbox = (
                    <RowCheckbox aria-label={user.name} checked={isSelected} disabled={isDisabled(user)} />
                  )
                  return renderUserEndAdornment
                    ? renderUserEndAdornment(user, isSelected, isDisabled(user), checkbox)
                    : checkbox
                }}
              />
              <div className={styles.end} />
            </>,
          )}
        </div>
      )}
    </SelectionManager>
  )
}
