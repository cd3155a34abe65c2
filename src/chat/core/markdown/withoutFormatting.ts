import type { Nodes } from 'mdast'
import { parseMarkdown } from './parseMarkdown'

const read = (node: Nodes): string => {
  if ('children' in node) return node.children.map(read).join('')
  return 'value' in node ? node.value : ' '
}

/** The words of a text in markdown, for where there is room for a line or two. */
export const withoutFormatting = (markdown: string): string =>
  parseMarkdown(markdown).children.map(read).join(' ')
