import { EditorState } from 'prosemirror-state'
import { EditorView } from 'prosemirror-view'
import { expect, it, vi } from 'vitest'
import { editorSchema } from './editorSchema'
import { watchTriggers } from './editorTriggers'

it('nobody is looked for any longer once the text has been sent', () => {
  const onTrigger = vi.fn()
  const state = EditorState.create({ schema: editorSchema, plugins: [watchTriggers(onTrigger)] })
  const view = new EditorView(null, { state })
  view.dispatch(view.state.tr.insertText('Hi @an'))
  expect(onTrigger).toHaveBeenLastCalledWith({ type: 'mention', search: 'an', from: 4, to: 7 })
  view.updateState(EditorState.create({ schema: editorSchema, plugins: view.state.plugins }))
  expect(onTrigger).toHaveBeenLastCalledWith(undefined)
})
