import { expect, it } from 'vitest'
import english from '../../../public/translations/generated/en/translation.json'
import { LANGUAGES } from './languages'
import type { Texts } from './textFormat'

const files = import.meta.glob<Texts>('/public/translations/generated/*/translation.json', {
  import: 'default',
  eager: true,
})
const readFile = (language: string) => files[`/public/translations/generated/${language}/translation.json`]!

it('has a file for every language, with translations of texts that there are', () => {
  const unknown = LANGUAGES.flatMap((language) =>
    Object.keys(readFile(language)).filter((key) => !(key in english)),
  )
  expect(unknown).toEqual([])
  expect(readFile('zh'), 'plain Chinese is the one written in Taiwan').toEqual(readFile('zh-TW'))
})
