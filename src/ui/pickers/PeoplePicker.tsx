import { useLayoutEffect, useRef } from 'react'
import { useSearch } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import type { UserBadges } from '../badges/communityRoles'
import { UserCommunityBadge } from '../badges/UserCommunityBadge'
import { RowCheckbox } from '../inputs/RowCheckbox'
import { ListNote } from '../lists/ListNote'
import { UserList, type UserListUser } from '../people/UserList'
import { TestIds } from '../test-ids'
import { useToast } from '../toasts/ToastContext'
import styles from './PeoplePicker.module.css'
import { PeoplePickerField } from './PeoplePickerField'
import { SelectionManager } from './SelectionManager'

export interface PickerUser extends UserListUser {
  username: string
  badges?: UserBadges
}

interface Props<User> {
  users: readonly User[]
  /** Gets all who are chosen, in the order in which they were. */
  onUsersUpdated: (selectedUsers: User[]) => void
  /** They are never listed. */
  hiddenUserIds?: readonly string[]
  /** They can be neither selected nor deselected. */
  disabledUserIds?: readonly string[]
  /** 0 for no cap. */
  maximumSelectionAmount?: number
}

/** Those whose name contains the text. They show their usernames, since that may be what was found. */
function findUsers<User extends PickerUser>(users: readonly User[], text: string): User[] {
  const wanted = text.toLowerCase()
  return users
    .filter(({ name, username }) => [name, username].some((word) => word.toLowerCase().includes(wanted)))
    .map((user) => ({ ...user, details: `@${user.username}` }))
}

/** People to choose for a conversation. The chosen ones stand in the line in which one searches. It fills its parent. */
export function PeoplePicker<User extends PickerUser>({
  users,
  onUsersUpdated,
  hiddenUserIds = [],
  disabledUserIds = [],
  maximumSelectionAmount,
}: Props<User>) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const input = useRef<HTMLIonInputElement>(null)
  const results = useRef<HTMLElement>(null)
  const listed = users.filter(({ id }) => !hiddenUserIds.includes(id))
  const search = useSearch({
    find: async (text) => findUsers(listed, text),
    report: (failure) => logError('findUsers', 'find', 'PeoplePicker', failure),
    pauseMs: 200,
  })
  const { searchedText, found } = search
  const rows = searchedText ? found : listed

  // biome-ignore lint/correctness/useExhaustiveDependencies: other results are read from the top
  useLayoutEffect(() => {
    results.current!.scrollTop = 0
  }, [searchedText])

  const clearSearch = () => {
    const field = input.current!
    // Whoever has searched by keyboard goes on to the next name.
    if (field.value) void field.setFocus()
    field.value = ''
    search.changeText('')
  }
  return (
    <SelectionManager
      items={listed}
      uniquelyIdentifyItem={({ id }) => id}
      canSelectItem={({ id }) => !disabledUserIds.includes(id)}
      maxSelectionAmount={maximumSelectionAmount}
      onMaxSelectionReached={() => showErrorToast(t('MAX_DM_USERS_ERR'))}
      onSelectionsUpdated={onUsersUpdated}
    >
      {({ getSelectedItems, isItemSelected, toggleItem }) => (
        <div className={styles.picker}>
          <PeoplePickerField
            selectedUsers={getSelectedItems()}
            onRemove={toggleItem}
            onChangeText={search.changeText}
            inputRef={input}
          />
          <section
            ref={results}
            className={styles.results}
            data-test-id={TestIds.PeoplePickerSearchResultsSectionId}
          >
            <div className={styles.column}>
              <div role="status">
                {rows.length === 0 && (
                  <ListNote>{t(searchedText ? 'NO_USERS_FOUND' : 'NO_FRIENDS')}</ListNote>
                )}
              </div>
              <UserList
                users={rows}
                avatarSize={56}
                avatarStyle="circle"
                onClickUser={(user) => {
                  clearSearch()
                  toggleItem(user)
                }}
                isUserChecked={isItemSelected}
                isUserDisabled={({ id }) => disabledUserIds.includes(id)}
                renderAvatarAdornment={({ badges }) => (
                  <UserCommunityBadge badges={badges} overflow="top-left-user-56" />
                )}
                renderEndAdornment={(user) => (
                  <RowCheckbox
                    aria-label={user.name}
                    checked={isItemSelected(user)}
                    disabled={disabledUserIds.includes(user.id)}
                  />
                )}
              />
            </div>
          </section>
        </div>
      )}
    </SelectionManager>
  )
}
