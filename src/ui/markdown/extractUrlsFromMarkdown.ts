import { fromMarkdown } from 'mdast-util-from-markdown'
import { visit } from 'unist-util-visit'
import { LINK_REGEX } from '@/core/url/webAddress'
import { isSlowMarkdown } from './isSlowMarkdown'

/** Lists change nothing about an address, and a thousand in each other take seconds. */
const WITHOUT_LISTS = { extensions: [{ disable: { null: ['list'] } }] }

/** The web addresses that can be read in a text, each once. Those in code, and behind the words of a link, don't count. */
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
