import { graphql } from 'react-relay'
import type { ConversationRow_channel$key } from '@/__generated__/ConversationRow_channel.graphql'
import type { Messages_page_Query } from '@/__generated__/Messages_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { type Connection, PagedList } from '@/ui/lists/PagedList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { RefreshableView } from '@/ui/refresh/RefreshableView'
import { ConversationRow } from './ConversationRow'

/** The person's conversations. It also loads what their pages show first, so that these open at once. */
export default function ConversationList() {
  return (
    <QueryView<Messages_page_Query>
      query={graphql`
        query Messages_page_Query($first: Int!, $after: String) {
          me {
            ...ChannelChatView_me
            dmChannelsConnection(first: $first, after: $after)
              @connection(key: "DmConnectionLoader_dmChannelsConnection") {
              edges {
                node {
                  id
                  ...ConversationRow_channel
                  ...ChannelChatView_channel
                }
              }
            }
          }
        }
      `}
      variables={{ first: 50 }}
    >
      {({ me }) => <Conversations connection={me?.dmChannelsConnection} />}
    </QueryView>
  )
}

interface Props {
  connection: Connection<ConversationRow_channel$key & { readonly id: string }>
}

function Conversations({ connection }: Props) {
  const { t } = useTranslation()
  // Somebody may have begun a conversation with the person, also while the phone slept.
  useRefreshOnReturn({ keepsPages: true })
  useTopicRefresh(useMyTopicId())
  return (
    <PagedList connection={connection}>
      {({ connectionItems, reload, renderListViewport, getScrollableContainer }) => (
        <RefreshableView
          refresh={reload}
          getScrollableViewport={getScrollableContainer}
          triggerDistancePx={70}
        >
          {connectionItems.length > 0 ? (
            renderListViewport(
              connectionItems.map((channel) => <ConversationRow key={channel.id} channel={channel} />),
            )
          ) : (
            <PictureNote picture={<UIImage src={CHAT_IMAGE} />}>{t('NO_CONVERSATIONS_YET')}</PictureNote>
          )}
        </RefreshableView>
      )}
    </PagedList>
  )
}
