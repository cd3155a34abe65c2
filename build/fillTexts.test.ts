import { createInstance } from 'i18next'
import { expect, it } from 'vitest'
import { TEXT_FORMAT, type Texts } from '../src/core/i18n/textFormat'
import { fillTexts } from './fillTexts'

const ENGLISH = { COMMENT: 'Comment', COMMENT_plural: 'Comments', PARK: 'Park', PARK_plural: 'Parks' }

/** What the app shows for each of these numbers. */
async function write(lng: string, own: Texts, key: string, counts: number[]): Promise<string[]> {
  const i18n = createInstance()
  const translation = fillTexts(own, ENGLISH, lng)
  await i18n.init({ ...TEXT_FORMAT, lng, resources: { [lng]: { translation } } })
  return counts.map((count) => i18n.t(key, { count }))
}

it.each([
  { COMMENT: 'komentarz', COMMENT_few: 'komentarze', COMMENT_plural: 'komentarzy' },
  // The order in the file doesn't matter.
  { COMMENT_plural: 'komentarzy', COMMENT_few: 'komentarze', COMMENT: 'komentarz' },
])('gives each number its plural form in the language, or English where there is none', async (own) => {
  const counts = [0, 1, 2, 5, 22]
  const comments = ['komentarzy', 'komentarz', 'komentarze', 'komentarzy', 'komentarze']
  expect(await write('pl', own, 'COMMENT', counts)).toEqual(comments)
  expect(await write('pl', own, 'PARK', counts)).toEqual(['Parks', 'Park', 'Parks', 'Parks', 'Parks'])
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
])('writes 0, 1 and 2 comments in "%s"', async (language, own, comments) => {
  expect(await write(language, own as Texts, 'COMMENT', [0, 1, 2])).toEqual(comments)
})
