import { type EditorState, Plugin, type Transaction } from 'prosemirror-state'
import type { MentionedChannel, MentionedUser } from '../../message/ChatMessage'
import { editorSchema } from './editorSchema'

export interface Trigger {
  type: 'mention' | 'hashtag'
  /** What was typed after the sign. */
  search: string
  from: number
  to: number
}

/** Begins a word and reaches to the cursor. Another token counts as the character \ufffc. */
const TRIGGER = /(?:^|[\s\ufffc])([@#])([^\s@#\ufffc]*)$/

export function findTrigger({ selection: { $from, empty } }: EditorState): Trigger | undefined {
  if (!empty || $from.parent.type.spec.code) return
  const match = TRIGGER.exec($from.parent.textBetween(0, $from.parentOffset, undefined, '\ufffc'))
  if (!match) return
  const [, sign, search = ''] = match
  const type = sign === '@' ? 'mention' : 'hashtag'
  return { type, search, from: $from.pos - search.length - 1, to: $from.pos }
}

/** Puts a person or a channel in the place of what was typed to find it. */
export const insertToken = (
  { tr }: EditorState,
  { type, from, to }: Trigger,
  record: MentionedUser | MentionedChannel,
): Transaction => tr.replaceWith(from, to, [editorSchema.node(type, { record }), editorSchema.text(' ')])

/** Tells, after each change, what somebody is looking for. */
export const watchTriggers = (onTrigger: (trigger: Trigger | undefined) => void): Plugin =>
  new Plugin({
    view: () => {
      let timer: ReturnType<typeof setTimeout> | undefined
      return {
        update({ state, composing }, previous) {
          if (state.doc.eq(previous.doc) && state.selection.eq(previous.selection)) return
          clearTimeout(timer)
          const trigger = findTrigger(state)
          if (trigger?.search) onTrigger(trigger)
          // WebKit takes out what is composed before it puts the same in for good, as for a tap on a suggestion.
          else if (composing) timer = setTimeout(onTrigger, 200, undefined)
          else onTrigger(undefined)
        },
        // Another text takes the place of this one.
        destroy() {
          clearTimeout(timer)
          onTrigger(undefined)
        },
      }
    },
  })
