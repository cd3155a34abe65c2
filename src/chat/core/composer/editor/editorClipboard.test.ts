import { EditorState } from 'prosemirror-state'
import { EditorView } from 'prosemirror-view'
import { expect, it } from 'vitest'
import { editorClipboard } from './editorClipboard'
import { writeMarkdown } from './editorMarkdown'
import { editorSchema } from './editorSchema'

it.each([
  ['an article', '<h1>A</h1><p>b <b>c</b><br>d</p><ul><li>e</li></ul>', 'A\nb **c**\nd\ne'],
  ['a document', '<b style="font-weight:normal"><p>a</p><br><p>b</p></b><br>', 'a\n\nb'],
  ['a page', '<b>a<br></b>b<br>\n  c<br><div>d</div>', '**a**\nb\nc\nd'],
  ['a paragraph with links below', '<p>a</p><a href="b">b</a> <a href="c">c</a>', 'a\nb c'],
  ['a mail', '<div>a</div><div><br></div><div>b</div>', 'a\n\nb'],
  [
    'a message',
    '<span style="white-space: pre-wrap">a\n</span><i style="white-space: pre-wrap">b</i><span style="white-space: pre-wrap">\n\nc</span>',
    'a\n*b*\n\nc',
  ],
  ['a bold text', '<b>a<br><br>b</b>', '**a**\n\n**b**'],
  ['a text with emoji', 'a <img alt="👍🏽" src="x"><img alt="Photo" src="y"><br>b', 'a 👍🏽\nb'],
  [
    'a table',
    '<table><tbody>\n<tr>\n<td>12</td>\n<td>34</td></tr>\n<tr><td>5</td><td>6</td></tr></tbody></table>',
    '12 34\n5 6',
  ],
  ['a table with paragraphs', '<table><tr><th><p>A</p></th></tr><tr><td><p>b</p></td></tr></table>', 'A\nb'],
])('%s keeps its lines when it is pasted', (_, html, markdown) => {
  const view = new EditorView(null, {
    ...editorClipboard,
    state: EditorState.create({ schema: editorSchema }),
  })
  view.pasteHTML(html)
  expect(writeMarkdown(view.state.doc)).toBe(markdown)
  expect(view.state.doc.childCount).toBe(markdown.split('\n').length)
})

it('keeps the address of a page that was copied with its title', () => {
  const view = new EditorView(document.body.appendChild(document.createElement('div')), {
    ...editorClipboard,
    state: EditorState.create({ schema: editorSchema }),
  })
  const copied = {
    'text/html': '<a href="https://a.example/b">Raid hour</a>',
    'text/plain': 'https://a.example/b',
  }
  const clipboardData = new DataTransfer()
  for (const [type, data] of Object.entries(copied)) clipboardData.setData(type, data)
  view.dom.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }))
  expect(view.state.doc.textContent).toBe('https://a.example/b')
})
