import { expect, it } from 'vitest'
import { findText } from '../src/core/i18n/findText'
import { i18n, type Texts } from '../src/core/i18n/i18n'
import { fillTexts } from './fillTexts'

const ENGLISH = { COMMENT: 'Comment', COMMENT_plural: 'Comments', PARK: 'Park', PARK_plural: 'Parks' }

/** What the app shows for each of these numbers. */
function write(language: string, own: Texts, key: string, counts: number[]): string[] {
  Object.assign(i18n, { language, texts: fillTexts(own, ENGLISH, language) })
  return counts.map((count) => findText(key, { count }))
}

it.each([
  { COMMENT: 'komentarz', COMMENT_few: 'komentarze', COMMENT_plural: 'komentarzy' },
  // The order in the file doesn't matter.
  { COMMENT_plural: 'komentarzy', COMMENT_few: 'komentarze', COMMENT: 'komentarz' },
])('gives each number its plural form in the language, or English where there is none', (own) => {
  const counts = [0, 1, 2, 5, 22]
  const comments = ['komentarzy', 'komentarz', 'komentarze', 'komentarzy', 'komentarze']
  expect(write('pl', own, 'COMMENT', counts)).toEqual(comments)
  expect(write('pl', own, 'PARK', counts)).toEqual(['Parks', 'Park', 'Parks', 'Parks', 'Parks'])
})

it.each([
  // People in Brazil say "0 comentários".
  [
    'pt',
    { COMMENT: 'comentário', COMMENT_plural: 'comentários' },
    ['comentários', 'comentário', 'comentários'],
  ],
  ['ja', { COMMENT: 'コメント' }, ['コメント', 'コメント', 'コメント']],
  // The plural is not translated yet.
  ['de', { COMMENT: 'Kommentar' }, ['Comments', 'Kommentar', 'Comments']],
])('writes 0, 1 and 2 comments in "%s"', (language, own, comments) => {
  expect(write(language, own as Texts, 'COMMENT', [0, 1, 2])).toEqual(comments)
})
