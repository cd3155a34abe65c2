import {
  baseKeymap,
  chainCommands,
  createParagraphNear,
  exitCode,
  liftEmptyBlock,
  setBlockType,
  splitBlock,
  toggleMark,
} from 'prosemirror-commands'
import { history, redo, undo } from 'prosemirror-history'
import { InputRule, inputRules } from 'prosemirror-inputrules'
import { keymap } from 'prosemirror-keymap'
import type { MarkType } from 'prosemirror-model'
import { type Command, Plugin } from 'prosemirror-state'
import { editorSchema } from './editorSchema'

const { strong, emphasis, delete: struck, inlineCode } = editorSchema.marks
const codeBlock = editorSchema.nodes.codeBlock!

/**
 * Formats text once the closing sign is typed. What comes before the opening one, and people in between, stay. So does
 * what a keyboard inserts all at once, such as a copied text.
 */
const markRule = (pattern: RegExp, mark: MarkType) =>
  new InputRule(pattern, ({ tr }, [whole, before = '', sign = '', text = ''], start, end) => {
    if (end - start < whole.length - 1) return null
    const signAt = start + before.length
    const textAt = signAt + sign.length
    const textEnd = textAt + text.length
    return tr
      .delete(textEnd, end)
      .addMark(textAt, textEnd, mark.create())
      .delete(signAt, textAt)
      .removeStoredMark(mark)
  })

/** Three backquotes begin code, on a line of its own. */
const codeRule = new InputRule(/```([a-z]*)$/, ({ tr, doc }, [, language], start, end) => {
  tr.delete(start, end)
  if (doc.resolve(start).parentOffset > 0) tr.split(start)
  const { from } = tr.selection
  return tr.setBlockType(from, from, codeBlock, { language: language || null })
})

/** Phones have no key for leaving code. There, a third Enter at its end does it. */
const leaveCode: Command = (state, dispatch) => {
  const { $from, empty } = state.selection
  const isDone =
    empty &&
    $from.parent.type === codeBlock &&
    $from.pos === $from.end() &&
    /\n\n$/.test($from.parent.textContent)
  if (!isDone) return false
  exitCode(state, dispatch && ((tr) => dispatch(tr.delete($from.pos - 2, $from.pos))))
  return true
}

const turnCodeIntoText: Command = (state, dispatch) => {
  const { $from, empty } = state.selection
  const isAtStart = empty && $from.parent.type === codeBlock && $from.parentOffset === 0
  return isAtStart && setBlockType(editorSchema.nodes.paragraph!)(state, dispatch)
}

/** Deleting a person leaves the sign, with which another one can be found. */
const reopenToken: Command = ({ selection: { $from, empty }, tr }, dispatch) => {
  const before = $from.nodeBefore
  if (!empty || !before?.type.isAtom || before.isText) return false
  const sign = before.type.spec.leafText!(before)[0]!
  dispatch?.(tr.insertText(sign, $from.pos - 1, $from.pos))
  return true
}

export interface EditorEvents {
  /** Returns whether the key has been used, for example to send. */
  onEnter(): boolean
  onFile(file: File): void
}

export const createEditorPlugins = ({ onEnter, onFile }: EditorEvents): Plugin[] => [
  keymap({
    Enter: chainCommands(() => onEnter(), leaveCode),
    'Shift-Enter': chainCommands(exitCode, createParagraphNear, liftEmptyBlock, splitBlock),
    Backspace: chainCommands(reopenToken, turnCodeIntoText),
    'Mod-b': toggleMark(strong!),
    'Mod-i': toggleMark(emphasis!),
    'Mod-Shift-s': toggleMark(struck!),
    'Mod-e': toggleMark(inlineCode!),
    'Mod-z': undo,
    'Mod-Shift-z': redo,
    'Mod-y': redo,
  }),
  keymap(baseKeymap),
  history(),
  inputRules({
    rules: [
      markRule(/(^|[^*\w])(\*\*)([^\s*](?:[^*]*[^\s*])?)\*\*$/, strong!),
      // Emoticons such as "*_*", "¯\_(ツ)_/¯" and "-_- o_O" stay as they are. That is why "_" only counts after a
      // punctuation mark if a letter or digit follows.
      markRule(/(^|[^*\w\\])(\*)(?=[^*]*[\p{L}\p{N}])([^\s*](?:[^*]*[^\s*])?)\*$/u, emphasis!),
      markRule(
        /(^|\s|[^\p{L}\p{N}_\\/](?=_[\p{L}\p{N}]))(_)(?=[^_]*[\p{L}\p{N}])([^\s_](?:[^_]*[^\s_])?)_$/u,
        emphasis!,
      ),
      markRule(/(^|[^~\w])(~~)([^\s~](?:[^~]*[^\s~])?)~~$/, struck!),
      markRule(/(^|[^`\w])(`)([^`]+)`$/, inlineCode!),
      codeRule,
    ],
  }),
  new Plugin({
    props: {
      handleDOMEvents: {
        // Otherwise, the editor would use up the key, with which people close what is open.
        keydown: (_view, { key }) => key === 'Escape',
        // Android's keyboards don't say which key was pressed.
        beforeinput(view, event) {
          const isBackspace = event.inputType === 'deleteContentBackward' && event.cancelable
          if (!isBackspace || !reopenToken(view.state, view.dispatch)) return false
          event.preventDefault()
          return true
        },
        paste(_view, event) {
          const { files, types } = event.clipboardData ?? {}
          if (!files?.[0]) return false
          onFile(files[0])
          // The editor would look a second time for a text that isn't there.
          const hasText = types!.some((type) => type.startsWith('text/'))
          if (!hasText) event.preventDefault()
          return !hasText
        },
      },
    },
  }),
]
