import { type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UICheckbox } from '../inputs/UICheckbox'
import { UISearchInput } from '../inputs/UISearchInput'
import { UserList, type UserListUser } from '../people/UserList'
import { TestIds } from '../test-ids'
import { UIText } from '../text/UIText'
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
  /** Never fails: a search without success finds nobody, and so does the empty text. */
  searchUsersByName: (text: string) => Promise<User[]>
  /** Stands above the full list. */
  label?: string
  renderNoResultsString?: (searchText: string) => string
  /** Hears the text of an answered search when it is another than before. */
  onSearchStrChanged?: (searchText: string) => void
  /** Replaces the check box at the row's end, which it can wrap. */
  renderUserEndAdornment?: (
    user: User,
    isSelected: boolean,
    isDisabled: boolean,
    checkbox: ReactNode,
  ) => ReactNode
  /** Stands at the top of the list. */
  renderListStartAdornment?: () => ReactNode
  renderAvatarAdornment?: (user: User) => ReactNode
  renderUserListName?: (user: User) => ReactNode
  /** Replaces the box in which the list scrolls. */
  renderScrollableContainer?: (children: ReactNode) => ReactNode
}

/** People to choose several of, all of them or those that a search finds. It fills its parent. */
export function SearchableUserMultiSelect<User extends SelectableUser>({
  users,
  initiallySelectedUsers,
  onUsersUpdated,
  maxSelectionAmount,
  onMaxSelectionReached,
  disabledUserIds = [],
  searchUsersByName,
  label,
  renderNoResultsString,
  onSearchStrChanged,
  renderUserEndAdornment,
  renderListStartAdornment,
  renderAvatarAdornment,
  renderUserListName,
  renderScrollableContainer = (children) => <div className={styles.scroller}>{children}</div>,
}: Props<User>) {
  const { t } = useTranslation()
  /** The last one that was answered, which is not always what stands in the field. */
  const [{ searchStr, searchResults }, setSearch] = useState({ searchStr: '', searchResults: [] as User[] })
  const disabledIds = new Set(disabledUserIds)
  const isDisabled = ({ id }: User) => disabledUserIds === 'all' || disabledIds.has(id)
  const rows = searchStr
    ? searchResults
    : users.map((user) => ({ ...user, details: user.username && `@${user.username}` }))

  const showResults = (results: User[] | null | undefined, text: string) => {
    setSearch({ searchStr: text, searchResults: results ?? [] })
    if (text !== searchStr) onSearchStrChanged?.(text)
  }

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
          <UISearchInput
            className={styles.search}
            fetchData={searchUsersByName}
            onDataFetched={showResults}
            dataTestIdInput={TestIds.ClubInviteSearchInputId}
          />
          {!searchStr && label && (
            <UIText weight="bold" color="medium" className={styles.label}>
              {label}
            </UIText>
          )}
          {renderScrollableContainer(
            <>
              <div role="status">
                {rows.length === 0 && (
                  <UIText weight="medium" color="dark" className={styles.empty}>
                    {renderNoResultsString?.(searchStr) ?? t('NO_RESULTS_FOUND')}
                  </UIText>
                )}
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
                    // The row is the check box for keyboards and readers, and takes the taps.
                    <span inert>
                      <UICheckbox
                        aria-label={user.name}
                        isControlled
                        checked={isSelected}
                        disabled={isDisabled(user)}
                      />
                    </span>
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
