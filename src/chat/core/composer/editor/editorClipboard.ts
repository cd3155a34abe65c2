import { Fragment, Slice } from 'prosemirror-model'
import type { EditorProps } from 'prosemirror-view'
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

const createLine = (text: string) =>
  editorSchema.node('paragraph', null, text ? editorSchema.text(text) : undefined)

/** Keeps lines as they are in copied and pasted text. The editor's own rules would drop empty ones, or add some. */
export const editorClipboard: EditorProps = {
  clipboardTextSerializer: ({ content }) => content.textBetween(0, content.size, '\n'),
  clipboardTextParser: (text) => new Slice(Fragment.from(text.split(/\r\n?|\n/).map(createLine)), 1, 1),
  transformPastedHTML: (html) =>
    html
      // A `<br>` at the end of a paragraph breaks nothing.
      .replace(/<br\b[^>]*>(?!\s*<\/)/gi, LINE_SEPARATOR)
      // A table becomes a line for each row.
      .replace(/<(\/?)(?:table|tr)\b[^>]*>/gi, '<$1div>')
      .replace(/\s*<(?:\/?t(?:head|body|foot)|t[dh])\b[^>]*>/gi, '')
      .replace(/<\/t[dh]>/gi, ' '),
  transformPasted: ({ content, openStart, openEnd }) => new Slice(breakLines(content), openStart, openEnd),
}
