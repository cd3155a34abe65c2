import { uniq } from 'es-toolkit'
import { URL_REGEX } from '@/core/url/webAddress'
import { isSupportedImageType } from '@/ui/images/imageTypes'
import { extractUrlsFromMarkdown } from '@/ui/markdown/extractUrlsFromMarkdown'
import { type MessageItemProps, MessageListItemFrame } from '../row/MessageListItemFrame'
import { useMessageWarning } from '../row/useMessageWarning'
import { LinkedImage } from './LinkedImage'
import { MessageImages } from './MessageImages'
import { MessageListItemMarkdown } from './MessageListItemMarkdown'
import { MessageText } from './MessageText'

/** Version 1.1: pictures also come as addresses in the text. A text that is one address shows as its picture. */
export function MessageListItemMarkdownLinks(item: MessageItemProps) {
  const { content, metadata, attachments } = item.message
  const shouldBlur = Boolean(useMessageWarning(item.message))
  if (URL_REGEX.test(content)) {
    return (
      <MessageListItemFrame {...item}>
        <LinkedImage url={content} canPreview shouldBlur={shouldBlur}>
          <MessageText markdown={content} />
        </LinkedImage>
      </MessageListItemFrame>
    )
  }
  const urls = [
    ...attachments.filter(({ type }) => isSupportedImageType(type)).map(({ url }) => url),
    ...extractUrlsFromMarkdown(metadata.markdown || content),
  ]
  return (
    <MessageListItemMarkdown {...item}>
      <MessageImages>
        {uniq(urls).map((url) => (
          <LinkedImage key={url} url={url} shouldBlur={shouldBlur} />
        ))}
      </MessageImages>
    </MessageListItemMarkdown>
  )
}
