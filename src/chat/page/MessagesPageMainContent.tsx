import { useState } from 'react'
import { graphql } from 'react-relay'
import type { MessagesPageMainContent_me$key } from '@/__generated__/MessagesPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import type { PagedItems } from '@/ui/lists/PagedList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { RefreshableView } from '@/ui/refresh/RefreshableView'
import { NewMessageButton } from '../groups/NewMessageButton'
import { DmConnectionLoader, type ListedConversation } from '../list/DmConnectionLoader'
import { DirectMessageDisclaimer } from '../requests/DirectMessageDisclaimer'
import { MessageRequestsEntryRow } from '../requests/MessageRequestsEntryRow'
import { ConversationRow } from './ConversationRow'

/** The person's conversations, and the ways to new ones. */
export default function MessagesPageMainContent() {
  return <DmConnectionLoader>{(list, me) => <Conversations list={list} me={me} />}</DmConnectionLoader>
}

interface Props {
  list: PagedItems<ListedConversation>
  me: MessagesPageMainContent_me$key
}

function Conversations({ list, ...props }: Props) {
  const { t } = useTranslation()
  const { connectionItems, reload, renderListViewport, getScrollableContainer } = list
  const me = useFragmentData(
    graphql`
      fragment MessagesPageMainContent_me on User {
        pendingMessageRequests {
          id
        }
        ...DirectMessageDisclaimer_me
      }
    `,
    props.me,
  )
  const [isEditing, setIsEditing] = useState(false)
  return (
    <>
      <DirectMessageDisclaimer me={me} />
      {me.pendingMessageRequests.length > 0 && <MessageRequestsEntryRow onOpen={() => setIsEditing(false)} />}
      <RefreshableView refresh={reload} getScrollableViewport={getScrollableContainer} triggerDistancePx={70}>
        {connectionItems.length > 0 ? (
          renderListViewport(
            connectionItems.map((channel) => <ConversationRow key={channel.id} channel={channel} />),
          )
        ) : (
          <PictureNote picture={<UIImage src={CHAT_IMAGE} />}>{t('YOU_HAVE_NO_DMS_OPEN')}</PictureNote>
        )}
      </RefreshableView>
      <NewMessageButton isHidden={isEditing} onCreate={() => setIsEditing(false)} />
    </>
  )
}
