import { useTranslation } from '@/core/i18n/useTranslation'
import { SearchForm } from '@/ui/inputs/SearchForm'
import { useSearchForm } from '@/ui/inputs/useSearchForm'
import type { UserProfileOptions } from '@/ui/people/UserProfileDialogContext'
import { TestIds } from '@/ui/test-ids'
import { FindFriendsFetcher } from './FindFriendsFetcher'
import styles from './StickySearch.module.css'

const MIN_SEARCH_LENGTH = 2

interface Props {
  /** For the profiles that open from here. */
  userProfileOptions: UserProfileOptions
}

/** Searches for players by their names, and invites them to be friends. */
export function FindFriends({ userProfileOptions }: Props) {
  const { t } = useTranslation()
  const form = useSearchForm()
  return (
    <>
      <SearchForm
        form={form}
        minLength={MIN_SEARCH_LENGTH}
        tooltip={t('FIND_FRIENDS_N_CHARS_TOOLTIP', { count: MIN_SEARCH_LENGTH, number: MIN_SEARCH_LENGTH })}
        placeholder={t('FIND_FRIENDS')}
        className={styles.search}
        dataTestId={TestIds.AddFriendsSearchInputId}
      />
      <FindFriendsFetcher
        key={form.number}
        searchStr={form.searchStr}
        userProfileOptions={userProfileOptions}
      />
    </>
  )
}
