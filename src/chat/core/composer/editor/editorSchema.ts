import { type MarkSpec, type NodeSpec, Schema } from 'prosemirror-model'
import { isSpecialMentionId } from '../../message/EVERYONE_MENTION'
import { readMetadata } from '../../message/readMessage'
import styles from './MessageEditor.module.css'

interface Token {
  sign: '@' | '#'
  /** Where a message keeps such people or channels. */
  list: 'mentions' | 'hashtags'
  labelOf: (record: Record<string, string>) => string
}

/**
 * Reads a pasted person or channel. What was copied within the app is recognised. What comes from other pages remains
 * text, unless it contains everything that is needed.
 */
function readRecord(json: string | undefined, list: Token['list']) {
  try {
    return readMetadata({ [list]: [JSON.parse(json ?? '')] })[list]![0]
  } catch {
    return undefined
  }
}

/** A person or a channel in the text: a single piece, which the cursor skips and the delete key removes as a whole. */
const token = (name: string, { sign, list, labelOf }: Token): NodeSpec => ({
  group: 'inline',
  inline: true,
  atom: true,
  selectable: false,
  // All data of the person or channel, since the message passes them on to others.
  attrs: { record: {} },
  leafText: ({ attrs }) => sign + labelOf(attrs.record),
  toDOM: ({ attrs: { record } }) => [
    'span',
    {
      'data-type': name,
      'data-record': JSON.stringify(record),
      class: isSpecialMentionId(record.id) ? styles.special : styles.token,
    },
    sign + labelOf(record),
  ],
  parseDOM: [
    {
      tag: `span[data-type=${name}]`,
      getAttrs({ dataset }) {
        const record = readRecord(dataset.record, list)
        return record ? { record } : false
      },
    },
  ],
})

const mark = (tag: string, others: string[] = [], spec?: MarkSpec): MarkSpec => ({
  toDOM: () => [tag, 0],
  parseDOM: [tag, ...others].map((tag) => ({ tag })),
  ...spec,
})

/** What a message can contain while it is being written. Marks that come first enclose the later ones. */
export const editorSchema = new Schema({
  nodes: {
    doc: { content: 'block+' },
    paragraph: { group: 'block', content: 'inline*', toDOM: () => ['p', 0], parseDOM: [{ tag: 'p' }] },
    codeBlock: {
      group: 'block',
      content: 'text*',
      marks: '',
      code: true,
      defining: true,
      attrs: { language: { default: null } },
      toDOM: () => ['pre', ['code', 0]],
      parseDOM: [{ tag: 'pre', preserveWhitespace: 'full' }],
    },
    text: { group: 'inline' },
    mention: token('mention', { sign: '@', list: 'mentions', labelOf: ({ username }) => username! }),
    hashtag: token('hashtag', { sign: '#', list: 'hashtags', labelOf: ({ name }) => name! }),
  },
  marks: {
    // Some apps put all that is copied into a `<b>` that is not bold.
    strong: mark('strong', ['b:not([style*="font-weight:normal"], [style*="font-weight: normal"])']),
    emphasis: mark('em', ['i']),
    delete: mark('s', ['del']),
    inlineCode: mark('code', [], { code: true, excludes: '_' }),
  },
})
