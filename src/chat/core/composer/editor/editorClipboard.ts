import { Fragment, type Node, Slice } from 'prosemirror-model'
import type { EditorProps } from 'prosemirror-view'
import { readLines } from './editorMarkdown'
import { editorSchema } from './editorSchema'

/** Stands for a line break while pasted HTML is read, where real line breaks count only as blanks. */
const LINE_SEPARATOR = '\u2028'

const breakLines = (content: Fragment): Fragment =>
  Fragment.from(
    content.content.map((node) =>
      node.isText
        ? editorSchema.text(node.text!.replaceAll(LINE_SEPARATOR, '\n'), node.marks)
        : node.copy(breakLines(node.content)),
    ),
  )

/** A break at the end of a paragraph begins no new line. */
function splitLines(nodes: readonly Node[]): Node[] {
  const lines = readLines(nodes)
  return lines.length > 1 && !lines.at(-1)!.childCount ? lines.slice(0, -1) : lines
}

const createLine = (text: string) =>
  editorSchema.node('paragraph', null, text ? editorSchema.text(text) : undefined)

/** Keeps the line breaks that the copied page shows, as messages here do, but no spaces at the start of a line. */
function keepLineBreaks(html: string): string {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  const texts = document.createTreeWalker(body, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    const place = text.parentElement!.closest('pre, [style*="white-space"]')
    const isKept =
      place?.matches('pre') || /white-space[a-z-]*:\s*(?:pre|break)/.test(place?.getAttribute('style') ?? '')
    text.data = text.data.replace(isKept ? /\r?\n/g : /\u2028[ \t\r\n]+/g, LINE_SEPARATOR)
  }
  // Without an element around it, the editor would drop blanks between links after a paragraph.
  return `<div>${body.innerHTML}</div>`
}

/** Keeps lines as they are in copied and pasted text. The editor's own rules would drop empty ones, or add some. */
export const editorClipboard: EditorProps = {
  clipboardTextSerializer: ({ content }) => content.textBetween(0, content.size, '\n'),
  // Some browsers copy a page's address as a link that only shows the page's title.
  handlePaste(view, { clipboardData }) {
    const text = clipboardData?.getData('text/plain') ?? ''
    return /^https?:\/\/\S+$/.test(text) && view.pasteText(text)
  },
  clipboardTextParser: (text) => new Slice(Fragment.from(text.split(/\r\n?|\n/).map(createLine)), 1, 1),
  transformPastedHTML: (html) =>
    keepLineBreaks(
      html
        // Browsers add a `<br>` after all that is copied.
        .replace(/<br\b[^<>]*>(?=\s*(?:<!--EndFragment|$))/i, '')
        .replace(/<br\b[^<>]*>/gi, LINE_SEPARATOR)
        // Many apps draw emoji as pictures.
        .replace(/<img\b[^<>]*\salt="([\p{Extended_Pictographic}\p{Emoji_Component}]+)"[^<>]*>/giu, '$1')
        // A table becomes a line for each row.
        .replace(/<(\/?)(?:table|tr)\b[^<>]*>/gi, '<$1div>')
        .replace(/<(?:\/?t(?:head|body|foot)|t[dh])\b[^<>]*>/gi, '')
        .replace(/<\/t[dh]>/gi, ' '),
    ),
  // Breaks inside a paragraph would become blanks once somebody goes on writing there.
  transformPasted(slice) {
    if (!slice.content.textBetween(0, slice.content.size).includes(LINE_SEPARATOR)) return slice
    const children = breakLines(slice.content).content
    if (children[0]!.isInline) return new Slice(Fragment.from(splitLines(children)), 1, 1)
    const blocks = children.flatMap((block) => (block.type.spec.code ? block : splitLines(block.children)))
    return new Slice(Fragment.from(blocks), slice.openStart, slice.openEnd)
  },
}
