import { EditorState } from 'prosemirror-state'
import { EditorView } from 'prosemirror-view'
import { expect, it } from 'vitest'
import { createEditorPlugins } from './editorPlugins'
import { editorSchema } from './editorSchema'
import { findTrigger, insertToken } from './editorTriggers'

const KEYS: Record<string, string> = { '⏎': 'Enter', '⇧': 'Enter', '⌫': 'Backspace' }

/**
 * Types letter by letter. The signs above are keys, ⇧ is Enter with the shift key, ← deletes as Android's keyboards do,
 * and ✓ picks Ann.
 */
function type(text: Iterable<string>): string {
  const plugins = createEditorPlugins({ onEnter: () => false, onFile: () => {} })
  const view = new EditorView(null, { state: EditorState.create({ schema: editorSchema, plugins }) })
  for (const letter of text) {
    const { state } = view
    const { from, to } = state.selection
    const key = KEYS[letter]
    if (letter === '✓') {
      view.dispatch(insertToken(state, findTrigger(state)!, { id: 'ann', username: 'ann' }))
    } else if (letter === '←') {
      const event = { inputType: 'deleteContentBackward', bubbles: true, cancelable: true }
      const isLeft = view.dom.dispatchEvent(new InputEvent('beforeinput', event))
      if (isLeft) view.dispatch(state.tr.delete(from - 1, from))
    } else if (key) {
      const event = new KeyboardEvent('keydown', { key, shiftKey: letter === '⇧' })
      const isUsed = view.someProp('handleKeyDown', (handle) => handle(view, event))
      // The browser does the rest.
      if (!isUsed && key === 'Backspace') view.dispatch(state.tr.delete(from - 1, from))
    } else {
      const insert = () => state.tr.insertText(letter, from, to)
      const isUsed = view.someProp('handleTextInput', (handle) => handle(view, from, to, letter, insert))
      if (!isUsed) view.dispatch(insert())
    }
  }
  return view.state.doc.toString()
}

it.each([
  ['a **b** c', 'paragraph("a ", strong("b"), " c")'],
  ['_b_, ~~c~~ `d`', 'paragraph(emphasis("b"), ", ", delete("c"), " ", inlineCode("d"))'],
  ['2 * 3 * 4, snake_case_name', 'paragraph("2 * 3 * 4, snake_case_name")'],
  ['*_* ¯\\_(ツ)_/¯ -_- o_O', String.raw`paragraph("*_* ¯\\_(ツ)_/¯ -_- o_O")`],
  ['(_a_) **_b_', 'paragraph("(", emphasis("a"), ") **", emphasis("b"))'],
  ['*_* はい、_強調_', 'paragraph("*_* はい、", emphasis("強調"))'],
  ['a⏎b', 'paragraph("a"), paragraph("b")'],
  ['```a⏎b⇧c', 'codeBlock("a\\nb"), paragraph("c")'],
  ['a```b', 'paragraph("a"), codeBlock("b")'],
  ['```a⏎⏎⏎b', 'codeBlock("a"), paragraph("b")'],
  ['```⌫a', 'paragraph("a")'],
  ['@an✓b', 'paragraph(mention, " b")'],
  ['@an✓⌫⌫b', 'paragraph("@b")'],
  ['@an✓←←b', 'paragraph("@b")'],
])('%s', (typed, blocks) => expect(type(typed)).toBe(`doc(${blocks})`))

it('leaves a text as it is that a keyboard inserts at once', () => {
  expect(type(['*b*'])).toBe('doc(paragraph("*b*"))')
})
