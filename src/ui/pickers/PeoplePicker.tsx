import { useRef } from 'react'
import { useSearch } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { matchesSearch } from '@/core/text/matchesSearch'
import { useToast } from '../toasts/ToastContext'
import styles from './PeoplePicker.module.css'
import { PeoplePickerField } from './PeoplePickerField'
import { PeoplePickerResults, type PickerUser } from './PeoplePickerResults'
import { SelectionManager } from './SelectionManager'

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

/** They show their usernames, since that may be what was found. */
const findUsers = <User extends PickerUser>(users: readonly User[], text: string): User[] =>
  users
    .filter(({ name, username }) => matchesSearch(text, [name, username]))
    .map((user) => ({ ...user, details: `@${user.username}` }))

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
  const listed = users.filter(({ id }) => !hiddenUserIds.includes(id))
  const isDisabled = ({ id }: User) => disabledUserIds.includes(id)
  const { searchedText, found, changeText } = useSearch({
    find: async (text) => findUsers(listed, text),
    report: (failure) => logError('findUsers', 'find', 'PeoplePicker', failure),
    pauseMs: 200,
  })
  const clearSearch = () => {
    const field = input.current!
    // Whoever has searched for somebody goes on to the next name.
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
      onSelectionsUpdated={onUsersUpdated}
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
            users={searchedText ? found : listed}
            searchedText={searchedText}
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
