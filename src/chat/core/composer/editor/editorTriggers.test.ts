import { EditorState } from 'prosemirror-state'
import { EditorView } from 'prosemirror-view'
import { afterEach, expect, it, vi } from 'vitest'
import { editorSchema } from './editorSchema'
import { findTrigger, watchTriggers } from './editorTriggers'

const AN = { type: 'mention', search: 'an', from: 4, to: 7 }

/** An editor in which somebody has typed "Hi @an". */
function open() {
  const onTrigger = vi.fn()
  const state = EditorState.create({ schema: editorSchema, plugins: [watchTriggers(onTrigger)] })
  const view = new EditorView(null, { state })
  view.dispatch(view.state.tr.insertText('Hi @an'))
  expect(onTrigger).toHaveBeenLastCalledWith(AN)
  return { view, onTrigger }
}

afterEach(() => void vi.useRealTimers())

it.each([
  ['ありがとう@an', 'an'],
  ['Thanks (@an', 'an'],
  ['Thanks @an ', 'an'],
  ['Thanks @an i', undefined],
  ['jose@an', undefined],
  ['https://a.org/@an', undefined],
])('"%s" searches for %s', (text, search) => {
  const state = EditorState.create({ schema: editorSchema })
  expect(findTrigger(state.apply(state.tr.insertText(text)))?.search).toBe(search)
})

it('the search for people ends once the text has been sent', () => {
  const { view, onTrigger } = open()
  view.updateState(EditorState.create({ schema: editorSchema, plugins: view.state.plugins }))
  expect(onTrigger).toHaveBeenLastCalledWith(undefined)
})

it('an input method may remove a name for a moment, as when somebody taps a suggestion for it', () => {
  vi.useFakeTimers()
  const { view, onTrigger } = open()
  view.dom.dispatchEvent(new CompositionEvent('compositionstart'))
  const takeOut = () => view.dispatch(view.state.tr.delete(4, 7))
  takeOut()
  view.dispatch(view.state.tr.insertText('@an'))
  vi.advanceTimersByTime(1000)
  expect(onTrigger).not.toHaveBeenCalledWith(undefined)
  takeOut()
  vi.advanceTimersByTime(1000)
  expect(onTrigger).toHaveBeenLastCalledWith(undefined)
})
