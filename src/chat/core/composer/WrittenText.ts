import type { Node } from 'prosemirror-model'
import type { MentionedChannel, MentionedUser } from '../message/ChatMessage'

/** What somebody has written, as a message takes it. */
export interface WrittenText {
  /** Without formatting, and without blanks around it. */
  readonly plainText: string
  readonly markdown: string
  readonly mentions: readonly MentionedUser[]
  readonly hashtags: readonly MentionedChannel[]
  /** The same as the editor has it, to go on writing. */
  readonly doc: Node
}
