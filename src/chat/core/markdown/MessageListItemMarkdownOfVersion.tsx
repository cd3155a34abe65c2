import type { ComponentType } from 'react'
import type { MessageItemProps } from '../row/MessageListItemFrame'
import { MessageListItemMarkdown } from './MessageListItemMarkdown'
import { MessageListItemMarkdownAttachments } from './MessageListItemMarkdownAttachments'
import { MessageListItemMarkdownLinks } from './MessageListItemMarkdownLinks'

const MARKDOWN_RENDERERS_BY_VERSION: ReadonlyMap<string, ComponentType<MessageItemProps>> = new Map([
  ['1.0', MessageListItemMarkdown],
  ['1.1', MessageListItemMarkdownLinks],
  ['1.2', MessageListItemMarkdownAttachments],
])

/** A text, shown as the version in which it was written requires. For an unknown version, the text alone shows. */
export function MessageListItemMarkdownOfVersion(item: MessageItemProps) {
  const Renderer = MARKDOWN_RENDERERS_BY_VERSION.get(item.message.version) ?? MessageListItemMarkdown
  return <Renderer {...item} />
}
