import type { Root } from 'mdast'
import { fromMarkdown, type Options } from 'mdast-util-from-markdown'
import { gfmAutolinkLiteralFromMarkdown } from 'mdast-util-gfm-autolink-literal'
import { gfmStrikethroughFromMarkdown } from 'mdast-util-gfm-strikethrough'
import { gfmAutolinkLiteral } from 'micromark-extension-gfm-autolink-literal'
import { gfmStrikethrough } from 'micromark-extension-gfm-strikethrough'

/** Bare addresses become links, but without the package's second search, whose links have no position in the source. */
const { enter, exit } = gfmAutolinkLiteralFromMarkdown()

const OPTIONS: Options = {
  extensions: [
    // A single tilde often stands between two times, as in "10~12".
    gfmStrikethrough({ singleTilde: false }),
    gfmAutolinkLiteral(),
    // In a chat, these are just text that somebody typed. The last ones would vanish, or show as text anyway.
    { disable: { null: ['headingAtx', 'labelStartLink', 'list', 'definition', 'htmlFlow', 'htmlText'] } },
  ],
  mdastExtensions: [gfmStrikethroughFromMarkdown(), { enter, exit }],
}

/** Reads a message's text as the chat writes it: formatting, code and links, but no headings, lists or HTML. */
export const parseMarkdown = (markdown: string): Root => fromMarkdown(markdown, OPTIONS)
