import type { Node } from 'prosemirror-model'
import type { MentionedChannel, MentionedUser } from '../message/ChatMessage'

/** What somebody has written, in the form that a message needs. */
export interface WrittenText {
  /** Without formatting or surrounding blanks. */
  readonly plainText: string
  readonly markdown: string
  readonly mentions: readonly MentionedUser[]
  readonly hashtags: readonly MentionedChannel[]
  /** The same in the editor's format, to go on writing. */
  readonly doc: Node
}
