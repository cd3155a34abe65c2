import { useLayoutEffect } from 'react'
import type { Search } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ListNote } from '@/ui/lists/ListNote'
import type { PagedItems } from '@/ui/lists/PagedList'
import { useSteadyRows } from '@/ui/lists/useSteadyRows'
import type { Friend } from '@/users/friends/useFriendsList'
import { DmConnectionLoader, type ListedConversation } from '../list/DmConnectionLoader'
import { useDmSearch } from '../list/useDmSearch'
import { DmRecipient } from './DmRecipient'
import styles from './DmRecipients.module.css'
import { DmSearchField } from './DmSearchField'
import { FriendRecipient } from './FriendRecipient'
import { findFriends, getRecipientId } from './findFriends'
import type { ShareExperienceProps } from './ShareExperience'
import { useFriends } from './useFriends'

interface Props extends Pick<ShareExperienceProps, 'isItemSelected' | 'onRecipientsSelected'> {
  /** The search field is in use: the list fills the whole sheet and includes friends. */
  isSearching: boolean
  setIsSearching: (isSearching: boolean) => void
}

/** The person's direct messages. A search also finds friends with whom they have no conversation yet. */
export function DmRecipients(props: Props) {
  const search = useDmSearch()
  // Friends are above the conversations, so they have to be there before somebody begins a search.
  const friends = useFriends()
  return (
    <DmConnectionLoader fetchPolicy="network-only" disablePagination={search.searchedText !== ''}>
      {(list) => <Recipients {...props} list={list} search={search} friends={friends} />}
    </DmConnectionLoader>
  )
}

interface RecipientsProps extends Props {
  list: PagedItems<ListedConversation>
  search: Search<ListedConversation>
  friends: readonly Friend[] | undefined
}

function Recipients({
  list: { connectionItems, renderListViewport, getScrollableContainer },
  search,
  friends,
  isSearching,
  setIsSearching,
  isItemSelected,
  onRecipientsSelected,
}: RecipientsProps) {
  const { t } = useTranslation()
  const { searchedText, found, hasFailed } = search
  const conversations = searchedText ? found : connectionItems
  const shownFriends =
    isSearching && !hasFailed
      ? findFriends(friends ?? [], searchedText, conversations.map(getRecipientId))
      : []

  const subject = `${isSearching} ${searchedText}`
  const rows = useSteadyRows(
    [
      ...shownFriends.map((friend) => (
        <FriendRecipient
          key={friend.userId}
          friend={friend}
          isSelected={isItemSelected({ id: friend.userId })}
          onRecipientsSelected={onRecipientsSelected}
        />
      )),
      ...conversations.map((channel) => (
        <DmRecipient
          key={getRecipientId(channel)}
          channel={channel}
          isSelected={isItemSelected(channel) || isItemSelected({ id: getRecipientId(channel) })}
          onRecipientsSelected={onRecipientsSelected}
        />
      )),
    ],
    subject,
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search shows its results from the top
  useLayoutEffect(() => {
    getScrollableContainer()?.scrollTo(0, 0)
  }, [subject])

  return (
    <div className={styles.conversations}>
      <DmSearchField search={search} isSearching={isSearching} setIsSearching={setIsSearching} />
      <div role="status">
        {hasFailed && <ListNote>{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</ListNote>}
        {isSearching && friends && !rows.length && !hasFailed && <ListNote>{t('NO_RESULTS_FOUND')}</ListNote>}
      </div>
      <div className={styles.rows}>{renderListViewport(rows)}</div>
    </div>
  )
}
