import type { Node } from 'prosemirror-model'
import { expect, it } from 'vitest'
import { readMarkdown, writeMarkdown } from './editorMarkdown'
import { editorSchema } from './editorSchema'

const people = {
  mentions: [{ id: 'u_1_', username: 'ann' }],
  hashtags: [{ id: 'c9', name: 'raids' }],
}
const ANN = editorSchema.node('mention', { record: people.mentions[0] })
const RAIDS = editorSchema.node('hashtag', { record: people.hashtags[0] })

type Piece = string | Node
const bold = (text: string) => editorSchema.text(text, [editorSchema.mark('strong')])
const italic = (text: string) => editorSchema.text(text, [editorSchema.mark('emphasis')])
const struck = (text: string) => editorSchema.text(text, [editorSchema.mark('delete')])
const code = (text: string) => editorSchema.text(text, [editorSchema.mark('inlineCode')])
const both = (text: string) =>
  editorSchema.text(text, [editorSchema.mark('strong'), editorSchema.mark('emphasis')])
const block = (text: string, language: string | null = null) =>
  editorSchema.node('codeBlock', { language }, text ? editorSchema.text(text) : undefined)
const line = (...pieces: Piece[]) =>
  editorSchema.node(
    'paragraph',
    null,
    pieces.flatMap((piece) =>
      piece === '' ? [] : typeof piece === 'string' ? editorSchema.text(piece) : piece,
    ),
  )

/** Checks that authors get back exactly what they wrote when they edit it. */
function check(...blocks: Node[]) {
  const doc = editorSchema.node('doc', null, blocks)
  const markdown = writeMarkdown(doc)
  expect(readMarkdown({ ...people, markdown }).toJSON(), markdown).toEqual(doc.toJSON())
}

it.each([
  'hello',
  '# no heading',
  '- no list',
  '* no list',
  '1. no list',
  '> no quote',
  '---',
  '===',
  '***',
  '[label](https://a.org)',
  '[1]: https://a.org',
  '![x](https://a.org/x.png)',
  '*stars*',
  '_lines_',
  '**two**',
  '~~gone~~',
  '~one~',
  '`code`',
  '```',
  '~~~',
  'snake_case_name',
  '2 * 3 * 4',
  '\\o/',
  '¯\\_(ツ)_/¯',
  'a & b &amp; c',
  '&#32;',
  '<b>bold</b>',
  '<script>alert(1)</script>',
  '<!-- x -->',
  'https://example.org/a_b_c?x=*1*&y=2',
  'www.example.org/a_b',
  'me@example.org',
  'javascript:alert(1)',
  'a  b   c',
  '<@!nobody>',
  '@ann #raids',
  '👨‍👩‍👧 שלום مرحبا',
  'a|b\\|c',
  'ends with \\',
  '*',
  '`',
])('what is typed stays as it is: %j', (text) => {
  check(line(text))
  check(line('before'), line(text), line('after'))
  check(line(text), line(), line(), line(text))
})

it('blanks stay at the start of a line, but not at its end or around the message', () => {
  check(line('a'), line('    b'), line('\tc'), line('d'))
  const lines = ['', ' > no quote', 'https://example.org ', 'b ', ' ']
  const doc = editorSchema.node(
    'doc',
    null,
    lines.map((text) => line(text)),
  )
  expect(writeMarkdown(doc)).toBe('\\> no quote\nhttps://example.org\nb')
})

it.each<[string, ...Node[]]>([
  ['a word', line('a ', bold('b'), ' c')],
  ['inside a word', line('un', italic('believ'), 'able')],
  ['a space at the end', line('a ', bold('b '), 'c')],
  ['a space at the start', line('a', bold(' b'), ' c')],
  ['a stop before a letter', line(bold('wow!'), 'x')],
  ['brackets inside', line('a', bold('(b)'), 'c')],
  ['side by side', line(bold('a'), italic('b'), struck('c'), code('d'))],
  ['one in the other', line(bold('a'), both('b'), italic('c'))],
  ['both at once', line(both('a'))],
  ['stars in bold', line(bold('2*3*4'))],
  ['code with backquotes', line(code('a`b``c'))],
  ['code with spaces', line('x ', code(' a '), ' y')],
  ['a token in code', line(code('<@!u_1_>'))],
  ['an address in bold', line(bold('https://example.org/a_b'))],
  ['people', line(ANN, ' and ', ANN, RAIDS, '!')],
  ['a bold person', line('a ', ANN.mark([editorSchema.mark('strong')]), ' b')],
  ['a person after a word', line('hi', ANN, 'x')],
  ['code below a line', line('a'), block('x = *1*\n\n  y', 'js'), line('b')],
  ['code with a fence', block('```\nx\n```')],
  ['empty lines around code', line('a'), line(), block('x'), line(), line('b')],
  ['several lines in bold', line(bold('a')), line(bold('b')), line(), line(bold('c'))],
])('formatting keeps %s', (_, ...blocks) => check(...blocks))
