import { uniqBy } from 'es-toolkit'
import { isSupportedImageType } from '@/ui/images/imageTypes'
import { ChatImageAsset } from '../pictures/ChatImageAsset'
import type { MessageItemProps } from '../row/MessageListItemFrame'
import { UnreadableMessage } from '../row/UnreadableMessage'
import { useMessageWarning } from '../row/useMessageWarning'
import { MessageImages } from './MessageImages'
import { MessageListItemMarkdown } from './MessageListItemMarkdown'

/** The width and height of a picture whose size the sender's app did not know. */
const UNKNOWN_SIZE = 200

/** Version 1.2: pictures come as attachments. */
export function MessageListItemMarkdownAttachments(item: MessageItemProps) {
  const { message } = item
  const shouldBlur = Boolean(useMessageWarning(message))
  const images = message.attachments.filter(({ type }) => isSupportedImageType(type))
  const isEmpty = !message.metadata.markdown && !message.content && images.length === 0
  return (
    <MessageListItemMarkdown {...item}>
      {isEmpty && <UnreadableMessage />}
      <MessageImages>
        {uniqBy(images, ({ url }) => url).map(({ url, metadata }) => (
          <ChatImageAsset
            key={url}
            url={url}
            width={metadata?.width || UNKNOWN_SIZE}
            height={metadata?.height || UNKNOWN_SIZE}
            canPreview
            shouldBlur={shouldBlur}
          />
        ))}
      </MessageImages>
    </MessageListItemMarkdown>
  )
}
