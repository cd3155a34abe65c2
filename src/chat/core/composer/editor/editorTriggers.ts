import { type EditorState, Plugin, type Transaction } from 'prosemirror-state'
import type { MentionedChannel, MentionedUser } from '../../message/ChatMessage'
import { editorSchema } from './editorSchema'

export interface Trigger {
  type: 'mention' | 'hashtag'
  /** What was typed after the sign, without a space at the end. */
  search: string
  from: number
  to: number
}

/**
 * A sign that is not inside an address or a word, and everything from there to the cursor. Japanese has no blank before
 * it. Another token counts as the character \ufffc. When people dictate a name or take the keyboard's suggestion for it,
 * a space follows at once.
 */
const TRIGGER = /(?:^|[^!-'*-~\p{Lu}\p{Ll}])(([@#])([^\s@#\ufffc]*)\s?)$/u

export function findTrigger({ selection: { $from, empty } }: EditorState): Trigger | undefined {
  if (!empty || $from.parent.type.spec.code) return
  const match = TRIGGER.exec($from.parent.textBetween(0, $from.parentOffset, undefined, '\ufffc'))
  if (!match) return
  const [, typed = '', sign, search = ''] = match
  const type = sign === '@' ? 'mention' : 'hashtag'
  return { type, search, from: $from.pos - typed.length, to: $from.pos }
}

/** Replaces what was typed with the person or channel that it found. */
export const insertToken = (
  { tr }: EditorState,
  { type, from, to }: Trigger,
  record: MentionedUser | MentionedChannel,
): Transaction => tr.replaceWith(from, to, [editorSchema.node(type, { record }), editorSchema.text(' ')])

/** Reports after each change what somebody is looking for. */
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
          // When a word is finished, as by a tap on a suggestion, WebKit removes it before it inserts it for good.
          else if (composing) timer = setTimeout(onTrigger, 200, undefined)
          else onTrigger(undefined)
        },
        // Another text replaces this one.
        destroy() {
          clearTimeout(timer)
          onTrigger(undefined)
        },
      }
    },
  })
