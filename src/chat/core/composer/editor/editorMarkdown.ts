import type { Code, Paragraph, PhrasingContent, RootContent } from 'mdast'
import { gfmStrikethroughToMarkdown } from 'mdast-util-gfm-strikethrough'
import { toMarkdown } from 'mdast-util-to-markdown'
import type { Node } from 'prosemirror-model'
import { parseMarkdown } from '../../markdown/parseMarkdown'
import type { ChatMessageMetadata } from '../../message/ChatMessage'
import { editorSchema } from './editorSchema'

/** Addresses must reach the message as they are: a backslash before an underscore would lead elsewhere. */
const ADDRESS = /((?:https?:\/\/|www\.)[^\s<]+)/i

/** Goes into the text as it is, without escaping. */
const raw = (value: string): PhrasingContent => ({ type: 'html', value })

const writeLeaf = ({ type, attrs, text = '' }: Node): PhrasingContent[] => {
  if (type.name === 'mention') return [raw(`<@!${attrs.record.id}>`)]
  if (type.name === 'hashtag') return [raw(`<#${attrs.record.id}>`)]
  // Every second part is an address.
  return text.split(ADDRESS).map((value, index) => (index % 2 ? raw(value) : { type: 'text', value }))
}

/** The editor has marks on each piece of text, while markdown has nodes around everything that they cover. */
function writeInline(nodes: readonly Node[], depth = 0): PhrasingContent[] {
  const type = Object.values(editorSchema.marks)[depth]
  if (!type) return nodes.flatMap(writeLeaf)
  const written: PhrasingContent[] = []
  for (let start = 0, end = 0; start < nodes.length; start = end) {
    const isMarked = Boolean(type.isInSet(nodes[start]!.marks))
    while (end < nodes.length && Boolean(type.isInSet(nodes[end]!.marks)) === isMarked) end++
    const run = nodes.slice(start, end)
    if (!isMarked) written.push(...writeInline(run, depth + 1))
    else if (type.name === 'inlineCode') {
      written.push({ type: 'inlineCode', value: run.map(({ textContent }) => textContent).join('') })
    } else written.push({ type: type.name, children: writeInline(run, depth + 1) } as PhrasingContent)
  }
  return written
}

/** Blanks at the end of a line don't show, but written as codes, they would become part of an address before them. */
function trimLine(line: Node, isFirst: boolean): Node {
  const text = line.textBetween(0, line.content.size, undefined, '\ufffc')
  return line.cut(isFirst ? text.length - text.trimStart().length : 0, text.trimEnd().length)
}

const writeBlock = (block: Node, index: number): Paragraph | Code =>
  block.type.name === 'codeBlock'
    ? { type: 'code', lang: block.attrs.language, value: block.textContent }
    : { type: 'paragraph', children: writeInline(trimLine(block, index === 0).children) }

/** Writes a text as markdown, with a line for each paragraph, and without surrounding blanks. */
export function writeMarkdown(doc: Node): string {
  const first = doc.children.findIndex(({ textContent }) => textContent.trim())
  if (first < 0) return ''
  return toMarkdown(
    { type: 'root', children: doc.children.slice(first).map(writeBlock) },
    { extensions: [gfmStrikethroughToMarkdown()], fences: true, join: [() => 0] },
  ).trimEnd()
}

const TOKEN = /<(@!|#)(.+?)>/

function readText(text: string, metadata: ChatMessageMetadata): Node[] {
  const match = TOKEN.exec(text)
  if (!match) return text ? [editorSchema.text(text)] : []
  const [token, sign, id] = match
  const user = sign === '@!' && metadata.mentions?.find((user) => user.id === id)
  const channel = sign === '#' && metadata.hashtags?.find((channel) => channel.id === id)
  const node = user
    ? editorSchema.node('mention', { record: user })
    : channel
      ? editorSchema.node('hashtag', { record: channel })
      : editorSchema.text(token)
  const end = match.index + token.length
  return [...readText(text.slice(0, match.index), {}), node, ...readText(text.slice(end), metadata)]
}

function readInline(node: RootContent, metadata: ChatMessageMetadata): Node[] {
  if (node.type === 'text') return readText(node.value, metadata)
  if (node.type === 'break') return [editorSchema.text('\n')]
  const mark = editorSchema.marks[node.type]
  const inner =
    'children' in node
      ? node.children.flatMap((child) => readInline(child, metadata))
      : 'value' in node && node.value
        ? [editorSchema.text(node.value)]
        : []
  return mark ? inner.map((piece) => piece.mark(mark.create().addToSet(piece.marks))) : inner
}

/** Each line is a paragraph of its own. */
export function readLines(nodes: readonly Node[]): Node[] {
  const lines: Node[][] = [[]]
  for (const node of nodes) {
    const [first = '', ...others] = node.isText ? node.text!.split('\n') : []
    const piece = (text: string) => (text ? [editorSchema.text(text, node.marks)] : [])
    lines.at(-1)!.push(...(node.isText ? piece(first) : [node]))
    for (const text of others) lines.push(piece(text))
  }
  return lines.map((line) => editorSchema.node('paragraph', null, line))
}

function readBlock(node: RootContent, metadata: ChatMessageMetadata): Node[] {
  if (node.type === 'code') {
    const text = node.value ? editorSchema.text(node.value) : undefined
    return [editorSchema.node('codeBlock', { language: node.lang ?? null }, text)]
  }
  if (node.type === 'blockquote') return node.children.flatMap((child) => readBlock(child, metadata))
  if (node.type === 'thematicBreak') return readLines([editorSchema.text('---')])
  return readLines(readInline(node, metadata))
}

/** Reads a message for the editor. */
export function readMarkdown({ markdown = '', ...metadata }: ChatMessageMetadata): Node {
  const blocks = parseMarkdown(markdown).children.flatMap((node, index, all) => {
    const previous = all[index - 1]
    const lines = previous ? node.position!.start.line - previous.position!.end.line : 1
    const blanks = Array.from({ length: lines - 1 }, () => editorSchema.node('paragraph'))
    return [...blanks, ...readBlock(node, metadata)]
  })
  return editorSchema.node('doc', null, blocks.length ? blocks : editorSchema.node('paragraph'))
}
