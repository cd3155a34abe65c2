import { optional, text } from '@/core/realtime/jsonReaders'
import { ChatImageAsset } from '../pictures/ChatImageAsset'
import { type MessageItemProps, MessageListItemFrame } from './MessageListItemFrame'
import { UnreadableMessage } from './UnreadableMessage'

const SIZE = 100

export function MessageListItemSticker(item: MessageItemProps) {
  const { stickerName, stickerUrl } = item.message.metadata
  const url = optional(text)(stickerUrl)
  return (
    <MessageListItemFrame {...item}>
      {url ? (
        <div role="img" aria-label={optional(text)(stickerName)}>
          <ChatImageAsset url={url} width={SIZE} height={SIZE} maxWidth={SIZE} maxHeight={SIZE} />
        </div>
      ) : (
        <UnreadableMessage />
      )}
    </MessageListItemFrame>
  )
}
