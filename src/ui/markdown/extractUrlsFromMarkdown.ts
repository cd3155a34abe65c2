import { fromMarkdown } from 'mdast-util-from-markdown'
import { visit } from 'unist-util-visit'
import { LINK_REGEX } from '@/core/url/webAddress'
import { isSlowMarkdown } from './isSlowMarkdown'

/** Lists don't affect addresses, and parsing a thousand nested ones takes seconds. */
const WITHOUT_LISTS = { extensions: [{ disable: { null: ['list'] } }] }

/** The web addresses that are visible in a text, each once. Those in code or behind a link's words don't count. */
export function extractUrlsFromMarkdown(markdown: string): string[] {
  const urls = new Set<string>()
  try {
    if (isSlowMarkdown(markdown)) return []
    visit(fromMarkdown(markdown, WITHOUT_LISTS), 'text', ({ value }) => {
      for (const url of value.match(LINK_REGEX) ?? []) urls.add(url)
    })
  } catch {
    return []
  }
  return [...urls]
}
