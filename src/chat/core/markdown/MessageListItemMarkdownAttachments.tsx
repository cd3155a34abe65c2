import { uniqBy } from 'es-toolkit'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isSupportedImageType } from '@/ui/images/imageTypes'
import { UIText } from '@/ui/text/UIText'
import { ChatImageAsset } from '../pictures/ChatImageAsset'
import type { MessageItemProps } from '../row/MessageListItemFrame'
import { UnreadableMessage } from '../row/UnreadableMessage'
import { useMessageWarning } from '../row/useMessageWarning'
import { MessageImages } from './MessageImages'
import { MessageListItemMarkdown } from './MessageListItemMarkdown'

/** The width and height of a picture whose size the sender's app did not know. */
const UNKNOWN_SIZE = 200

/** Version 1.2: the text says whether it was edited, and pictures come as attachments. */
export function MessageListItemMarkdownAttachments(item: MessageItemProps) {
  const { t } = useTranslation()
  const { message } = item
  const shouldBlur = Boolean(useMessageWarning(message))
  const images = message.attachments.filter(({ type }) => isSupportedImageType(type))
  const isEmpty = !message.metadata.markdown && !message.content && images.length === 0
  return (
    <MessageListItemMarkdown {...item}>
      {isEmpty && <UnreadableMessage />}
      {message.hasBeenEdited && (
        <UIText variant="subtitle2" color="medium">
          {`\u00a0${t('EDITED_IN_PARENTHESES')}`}
        </UIText>
      )}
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
