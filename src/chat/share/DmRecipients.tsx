import { graphql } from 'react-relay'
import type { DmRecipients_Query } from '@/__generated__/DmRecipients_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ListNote } from '@/ui/lists/ListNote'
import { type Connection, PagedList } from '@/ui/lists/PagedList'
import type { Conversation } from '../conversation/describeConversation'
import { DmRecipient } from './DmRecipient'
import styles from './DmRecipients.module.css'
import { DmSearchField } from './DmSearchField'
import { findFriends } from './findFriends'
import type { ShareExperienceProps } from './ShareExperience'
import { useDmSearch } from './useDmSearch'
import { useFriends } from './useFriends'

interface Props extends Pick<ShareExperienceProps, 'isItemSelected' | 'onRecipientsSelected'> {
  /** The search field is in use: the list fills the whole sheet and includes friends. */
  isSearching: boolean
  setIsSearching: (isSearching: boolean) => void
}

graphql`
  fragment DmRecipients_channel on Channel {
    id
    name
    type
    avatarUrl
    members {
      id
      username
      displayName
      avatarUrl
    }
  }
`

/**
 * The person's direct messages. A search also finds friends with whom they have no conversation yet. The list is the one of
 * the messages page, so it has to load what that shows.
 */
export const DmRecipients = (props: Props) => (
  <QueryView<DmRecipients_Query>
    query={graphql`
      query DmRecipients_Query($first: Int!, $after: String) {
        me {
          dmChannelsConnection(first: $first, after: $after)
            @connection(key: "DmConnectionLoader_dmChannelsConnection") {
            edges {
              node {
                ...DmRecipients_channel @relay(mask: false)
                ...ConversationRow_channel
              }
            }
          }
        }
      }
    `}
    variables={{ first: 50 }}
  >
    {({ me }) => <DmRecipientList {...props} connection={me?.dmChannelsConnection} />}
  </QueryView>
)

function DmRecipientList({
  connection,
  isSearching,
  setIsSearching,
  isItemSelected,
  onRecipientsSelected,
}: Props & { connection: Connection<Conversation> }) {
  const { t } = useTranslation()
  const search = useDmSearch()
  const friends = useFriends(isSearching)
  const { searchedText, found, hasFailed } = search

  return (
    <PagedList connection={connection} disablePagination={searchedText !== ''}>
      {({ connectionItems, renderListViewport }) => {
        const conversations = searchedText ? found : connectionItems
        const channels = [...findFriends(friends ?? [], searchedText, conversations), ...conversations]
        const isEmpty = isSearching && friends && channels.length === 0
        return (
          <div className={styles.conversations}>
            <DmSearchField search={search} isSearching={isSearching} setIsSearching={setIsSearching} />
            <div role="status">
              {hasFailed && <ListNote>{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</ListNote>}
              {isEmpty && !hasFailed && <ListNote>{t('NO_RESULTS_FOUND')}</ListNote>}
            </div>
            <div className={styles.rows}>
              {renderListViewport(
                channels.map((channel) => (
                  <DmRecipient
                    key={channel.id}
                    channel={channel}
                    isSelected={isItemSelected(channel)}
                    onRecipientsSelected={onRecipientsSelected}
                  />
                )),
              )}
            </div>
          </div>
        )
      }}
    </PagedList>
  )
}
