import type { Nodes } from 'mdast'
import { parseMarkdown } from './parseMarkdown'

const read = (node: Nodes): string => {
  if ('children' in node) return node.children.map(read).join('')
  return 'value' in node ? node.value : ' '
}

/** The plain words of a markdown text, for places with room for only a line or two. */
export const withoutFormatting = (markdown: string): string =>
  parseMarkdown(markdown).children.map(read).join(' ')
