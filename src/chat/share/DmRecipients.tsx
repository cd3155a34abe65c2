import { useTranslation } from '@/core/i18n/useTranslation'
import { ListNote } from '@/ui/lists/ListNote'
import { DmConnectionLoader } from '../list/DmConnectionLoader'
import { useDmSearch } from '../list/useDmSearch'
import { DmRecipient } from './DmRecipient'
import styles from './DmRecipients.module.css'
import { DmSearchField } from './DmSearchField'
import { FriendRecipient } from './FriendRecipient'
import { findFriends } from './findFriends'
import type { ShareExperienceProps } from './ShareExperience'
import { useFriends } from './useFriends'

interface Props extends Pick<ShareExperienceProps, 'isItemSelected' | 'onRecipientsSelected'> {
  /** The search field is in use: the list fills the whole sheet and includes friends. */
  isSearching: boolean
  setIsSearching: (isSearching: boolean) => void
}

/** The person's direct messages. A search also finds friends with whom they have no conversation yet. */
export function DmRecipients({ isSearching, setIsSearching, isItemSelected, onRecipientsSelected }: Props) {
  const { t } = useTranslation()
  const search = useDmSearch()
  const friends = useFriends(isSearching)
  const { searchedText, found, hasFailed } = search

  return (
    <DmConnectionLoader disablePagination={searchedText !== ''}>
      {({ connectionItems, renderListViewport }) => {
        const conversations = searchedText ? found : connectionItems
        const shownFriends = findFriends(friends ?? [], searchedText, conversations)
        const isEmpty = isSearching && friends && !shownFriends.length && !conversations.length
        return (
          <div className={styles.conversations}>
            <DmSearchField search={search} isSearching={isSearching} setIsSearching={setIsSearching} />
            <div role="status">
              {hasFailed && <ListNote>{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</ListNote>}
              {isEmpty && !hasFailed && <ListNote>{t('NO_RESULTS_FOUND')}</ListNote>}
            </div>
            <div className={styles.rows}>
              {renderListViewport([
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
                    key={channel.id}
                    channel={channel}
                    isSelected={isItemSelected(channel)}
                    onRecipientsSelected={onRecipientsSelected}
                  />
                )),
              ])}
            </div>
          </div>
        )
      }}
    </DmConnectionLoader>
  )
}
