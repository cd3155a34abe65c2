import type { ConversationRow_channel$key } from '@/__generated__/ConversationRow_channel.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { type Connection, PagedList } from '@/ui/lists/PagedList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { RefreshableView } from '@/ui/refresh/RefreshableView'
import { ConversationRow } from './ConversationRow'

interface Props {
  connection: Connection<ConversationRow_channel$key & { readonly id: string }>
}

/** The person's conversations. */
export default function MessagesPageView({ connection }: Props) {
  const { t } = useTranslation()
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
