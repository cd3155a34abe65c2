import { groupBy } from 'es-toolkit'
import { type ReactNode, useRef } from 'react'
import { useSearch } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { matchesSearch } from '@/core/text/matchesSearch'
import { usePeople } from '../people/PeopleContext'
import type { UserListUser } from '../people/UserList'
import { usePersonName } from '../people/usePersonName'
import { useToast } from '../toasts/ToastContext'
import styles from './PeoplePicker.module.css'
import { PeoplePickerField } from './PeoplePickerField'
import { PeoplePickerResults } from './PeoplePickerResults'
import { SelectionManager } from './SelectionManager'

type Candidate = Omit<UserListUser, 'name'>

interface Props {
  users: readonly Candidate[]
  /** Gets the ids of everybody who is chosen, in the order in which they were chosen. */
  onUsersUpdated: (selectedUserIds: string[]) => void
  /** They are never listed. */
  hiddenUserIds?: readonly string[]
  /** They can be neither selected nor deselected. */
  disabledUserIds?: readonly string[]
  /** 0 for no cap. */
  maximumSelectionAmount?: number
  /** Finds people, including some who are not in `users`. Without it, the picker only searches `users`. */
  findUsers?: (text: string, signal: AbortSignal) => Promise<readonly Candidate[]>
  /** For a `PagedList`: draws the element that scrolls `users`. */
  renderListViewport?: (rows: ReactNode) => ReactNode
}

/** Lets the person choose whom to chat with. Those chosen are shown in the search field. It fills its parent. */
export function PeoplePicker({
  users,
  onUsersUpdated,
  hiddenUserIds = [],
  disabledUserIds = [],
  maximumSelectionAmount,
  findUsers,
  renderListViewport,
}: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const input = useRef<HTMLIonInputElement>(null)
  const { getNames } = usePeople()
  const getName = usePersonName()
  const isDisabled = ({ id }: Candidate) => disabledUserIds.includes(id)
  /** Shows the usernames of the people found, since those may be what matched. */
  const findAmongUsers = async (text: string): Promise<Candidate[]> =>
    users
      .filter((user) => matchesSearch(text, getNames(user)))
      .map((user) => ({ ...user, details: user.username && `@${user.username}` }))

  const { searchedText, found, changeText } = useSearch<Candidate>({
    find: findUsers ?? findAmongUsers,
    report: (failure) => logError('searchFriendsByName', 'searchUsers', 'PeoplePicker', failure),
    pauseMs: 200,
  })
  const offered = (searchedText ? found : users)
    .filter(({ id }) => !hiddenUserIds.includes(id))
    .map((user): UserListUser => ({ ...user, name: getName(user) }))
  // Without the usernames, a message could go to somebody who has taken a friend's name and picture.
  const byName = groupBy(offered, ({ name }) => name)
  const listed = offered.map((user) =>
    byName[user.name]!.length > 1 ? { ...user, details: user.username && `@${user.username}` } : user,
  )
  const clearSearch = () => {
    const field = input.current!
    // After a search, people go on to the next name.
    if (field.value) void field.setFocus()
    field.value = ''
    changeText('')
  }

  return (
    <SelectionManager
      items={listed}
      uniquelyIdentifyItem={({ id }) => id}
      canSelectItem={(user) => !isDisabled(user)}
      maxSelectionAmount={maximumSelectionAmount}
      onMaxSelectionReached={() => showErrorToast(t('MAX_DM_USERS_ERR'))}
      onSelectionsUpdated={(selected) => onUsersUpdated(selected.map(({ id }) => id))}
    >
      {({ getSelectedItems, isItemSelected, toggleItem }) => (
        <div className={styles.picker}>
          <PeoplePickerField
            selectedUsers={getSelectedItems()}
            onRemove={toggleItem}
            onChangeText={changeText}
            inputRef={input}
          />
          <PeoplePickerResults
            users={listed}
            searchedText={searchedText}
            renderListViewport={renderListViewport}
            isSelected={isItemSelected}
            isDisabled={isDisabled}
            onChoose={(user) => {
              clearSearch()
              toggleItem(user)
            }}
          />
        </div>
      )}
    </SelectionManager>
  )
}
