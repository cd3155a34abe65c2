import type { Link, RootContent } from 'mdast'
import { Fragment, type ReactNode } from 'react'
import { parseShortLink } from '@/core/navigation/deep-links/parseShortLink'
import { UILink } from '@/ui/links/UILink'
import { isSlowMarkdown } from '@/ui/markdown/isSlowMarkdown'
import type { ChatMessageMetadata } from '../message/ChatMessage'
import { MessageHashtag } from './MessageHashtag'
import { MessageListItemShortLink } from './MessageListItemShortLink'
import { MessageMention } from './MessageMention'
import styles from './MessageText.module.css'
import { parseMarkdown } from './parseMarkdown'

type Metadata = Pick<ChatMessageMetadata, 'mentions' | 'hashtags'>

/**
 * Draws tokens such as `<@!42>` with what `find` returns for them. From the first unknown one on, everything is left as
 * it was typed.
 */
function drawTokens(text: string, token: RegExp, find: (id: string) => ReactNode): ReactNode[] {
  const match = token.exec(text)
  const drawn = match && find(match[1]!)
  if (!drawn) return [text]
  const rest = text.slice(match.index + match[0].length)
  return [text.slice(0, match.index), drawn, ...drawTokens(rest, token, find)]
}

function drawText(text: string, { mentions = [], hashtags = [] }: Metadata): ReactNode[] {
  const findUser = (id: string) => {
    const user = mentions.findLast((user) => user.id === id)
    return user && <MessageMention user={user} />
  }
  const findChannel = (id: string) => {
    const channel = hashtags.findLast((channel) => channel.id === id)
    return channel && <MessageHashtag channel={channel} />
  }
  return drawTokens(text, /<@!(.+?)>/, findUser).flatMap((part) =>
    typeof part === 'string' ? drawTokens(part, /<#(.+?)>/, findChannel) : part,
  )
}

/**
 * An address, up to a quotation mark or an emoji, or to words in a language without blanks. The parser only ends it at
 * a blank.
 */
const ADDRESS =
  /^.*?\.[a-z]{2,}(?:(?![\p{sc=Han}\p{sc=Hira}\p{sc=Kana}\p{sc=Hang}\p{sc=Thai}])[!-~\p{L}\p{M}\p{N}])*/iu

function drawLink({ url, children }: Link, metadata: Metadata): ReactNode {
  const text = children.map((child) => ('value' in child ? child.value : '')).join('')
  const [address = text] = ADDRESS.exec(text) ?? []
  if (address !== text) {
    return [address, text.slice(address.length)].map((part) => (
      <Fragment key={part}>{drawAll(parseMarkdown(part).children, metadata)}</Fragment>
    ))
  }
  // Such as "mailto:", which leads to no web page.
  if (!url.includes('://')) return text
  if (parseShortLink(url)) return <MessageListItemShortLink link={url} />
  return (
    <UILink href={url} externalLinkShowsConfirmation>
      {text}
    </UILink>
  )
}

function draw(node: RootContent, metadata: Metadata): ReactNode {
  switch (node.type) {
    case 'text':
      return drawText(node.value, metadata).map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change places
        <Fragment key={index}>{part}</Fragment>
      ))
    case 'strong':
      return <strong>{drawAll(node.children, metadata)}</strong>
    case 'emphasis':
      return <em>{drawAll(node.children, metadata)}</em>
    case 'delete':
      return <del>{drawAll(node.children, metadata)}</del>
    case 'inlineCode':
      return <code className={styles.code}>{node.value}</code>
    case 'code':
      return <pre className={styles.block}>{node.value}</pre>
    case 'link':
      return drawLink(node, metadata)
    case 'image':
      return <span className={styles.address}>{node.url}</span>
    case 'thematicBreak':
      return <hr className={styles.rule} />
    case 'break':
      return '\n'
    default:
      return 'children' in node ? drawAll(node.children, metadata) : 'value' in node && node.value
  }
}

/** What follows these begins a new line without a line break. */
const BOXES: ReadonlySet<string> = new Set(['code', 'thematicBreak'])

/** Keeps blocks as many lines apart as in the source. */
function drawAll(nodes: readonly RootContent[], metadata: Metadata): ReactNode {
  return nodes.map((node, index) => {
    const previous = nodes[index - 1]
    const lines = previous ? node.position!.start.line - previous.position!.end.line : 0
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change places
      <Fragment key={index}>
        {lines > 0 && '\n'.repeat(lines - Number(BOXES.has(previous!.type)))}
        {draw(node, metadata)}
      </Fragment>
    )
  })
}

/** Everything that could mean something in markdown. Most messages have none of it and needn't be parsed. */
const MARKUP = /[*_~`<>&\\[@]|:\/\/|www\.|^[ \t=-]/im

interface Props extends Metadata {
  markdown: string
  /** Shown just as it is if the markdown would take long to parse. */
  plainText?: string
}

/** What somebody has written. */
export const MessageText = ({ markdown, plainText = markdown, ...metadata }: Props) => (
  // Browsers replace the text nodes of a page that they translate, so after an edit, React has to start afresh.
  <span key={markdown} className={styles.text}>
    {!MARKUP.test(markdown)
      ? markdown
      : isSlowMarkdown(markdown)
        ? plainText
        : drawAll(parseMarkdown(markdown).children, metadata)}
  </span>
)
