import { uniq } from 'es-toolkit'
import { URL_REGEX } from '@/core/url/webAddress'
import { isSupportedImageType } from '@/ui/images/imageTypes'
import { isBackendPicture } from '@/ui/images/sizedImageUrl'
import { extractUrlsFromMarkdown } from '@/ui/markdown/extractUrlsFromMarkdown'
import { type MessageItemProps, MessageListItemFrame } from '../row/MessageListItemFrame'
import { useMessageWarning } from '../row/useMessageWarning'
import { LinkedImage } from './LinkedImage'
import { MessageImages } from './MessageImages'
import { MessageListItemMarkdown } from './MessageListItemMarkdown'
import { MessageText } from './MessageText'

/**
 * Version 1.1: pictures on the backend also come as addresses in the text. A text that is nothing but such an address
 * shows as its picture. Any other address stays a link: strangers write, too, and loading a picture from their site
 * would tell them where the reader is.
 */
export function MessageListItemMarkdownLinks(item: MessageItemProps) {
  const { content, metadata, attachments } = item.message
  const shouldBlur = Boolean(useMessageWarning(item.message))
  if (URL_REGEX.test(content) && isBackendPicture(content)) {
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
    ...extractUrlsFromMarkdown(metadata.markdown || content).filter(isBackendPicture),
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
