import { EditorState } from 'prosemirror-state'
import { EditorView } from 'prosemirror-view'
import { expect, it } from 'vitest'
import { editorClipboard } from './editorClipboard'
import { editorSchema } from './editorSchema'

it.each([
  ['an article', '<h1>A</h1><p>b <b>c</b><br>d</p><ul><li>e</li></ul>', 'A\nb c\nd\ne'],
  [
    'a table',
    '<table><tbody>\n<tr>\n<td>12</td>\n<td>34</td></tr>\n<tr><td>5</td><td>6</td></tr></tbody></table>',
    '12 34\n5 6',
  ],
  ['a table with paragraphs', '<table><tr><th><p>A</p></th></tr><tr><td><p>b</p></td></tr></table>', 'A\nb'],
])('%s keeps its lines when it is pasted', (_, html, text) => {
  const view = new EditorView(null, {
    ...editorClipboard,
    state: EditorState.create({ schema: editorSchema }),
  })
  view.pasteHTML(html)
  expect(view.state.doc.textBetween(0, view.state.doc.content.size, '\n')).toBe(text)
})
