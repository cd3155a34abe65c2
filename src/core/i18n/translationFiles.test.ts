import { expect, it } from 'vitest'
import english from '../../../public/translations/generated/en/translation.json'
import { findTextFile } from './chooseTextLanguage'
import type { Texts } from './i18n'
import { LANGUAGES } from './languages'

/** What a language calls the things in the app. */
interface Words {
  /** By the English word, in the singular: the beginnings of the words that stand for it. */
  words: Record<string, string[]>
  /** The keys of texts that do without the word, or use it in another sense. */
  except: string[]
}

const ENGLISH: Texts = english
const files = import.meta.glob<Texts>('/public/translations/generated/*/translation.json', {
  import: 'default',
  eager: true,
})
const wordFiles = import.meta.glob<Words>('./words/*.json', { import: 'default', eager: true })
const readFile = (language: string) => files[`/public/translations/generated/${language}/translation.json`]!

/** "COMMENT_few" is a form of "COMMENT". */
const getEnglish = (key: string) => ENGLISH[key] ?? ENGLISH[key.replace(/_(few|many)$/, '_plural')]
const listFixedParts = (text = '') => (text.match(/\{\{[^}]+\}\}|<[^>]+>/g) ?? []).sort()

it('has a line in LANGUAGES for each file of texts', () => {
  expect(LANGUAGES).toEqual(Object.keys(files).map((path) => path.split('/').at(-2)))
})

it.each(LANGUAGES.filter(findTextFile))('has texts in "%s" that fit the English ones', (language) => {
  const own = readFile(language)
  const entries = Object.entries(own)
  expect(
    entries.filter(([key]) => !getEnglish(key)),
    'keys that English has, too',
  ).toEqual([])
  expect(
    entries.filter(([, text]) => !text.trim()),
    'no empty texts',
  ).toEqual([])
  const unlike = entries.filter(
    ([key, text]) => listFixedParts(text).join() !== listFixedParts(getEnglish(key)).join(),
  )
  expect(unlike, 'the same values and tags').toEqual([])
  const emergencies = entries.filter(([key]) => getEnglish(key)?.includes('emergency services'))
  expect(
    emergencies.filter(([, text]) => /\d/.test(text)),
    'no emergency numbers, as the reader may be abroad',
  ).toEqual([])

  // Counts are whole numbers.
  const rules = new Intl.PluralRules(language)
  const { pluralCategories } = rules.resolvedOptions()
  const hasFew = rules.select(2) === 'few'
  const plurals = Object.keys(own).filter((key) => key.endsWith('_plural'))
  const few = plurals.map((key) => key.replace(/plural$/, 'few')).filter((key) => hasFew !== key in own)
  expect(few, `${hasFew ? 'missing' : 'needless'} texts for 2 to 4`).toEqual([])

  // The English text shows in their place.
  const isNeeded = (key: string) => pluralCategories.includes('one') || !key.endsWith('_plural')
  const missing = Object.keys(ENGLISH).filter((key) => isNeeded(key) && !(key in own))
  if (missing.length)
    console.warn(`English in "${language}" (${missing.length}): ${missing.slice(0, 20).join(', ')}`)
})

it.each(Object.entries(wordFiles))('has one name for each thing in %s', (path, { words, except }) => {
  const own = readFile(path.replace(/.*\/|\.json/g, ''))
  const unlike = Object.entries(words).flatMap(([word, names]) => {
    const pattern = new RegExp(`\\b${word}s?\\b`, 'i')
    const has = (text: string) => names.some((name) => text.toLowerCase().includes(name.toLowerCase()))
    return Object.keys(own)
      .filter((key) => !except.includes(key) && pattern.test(getEnglish(key) ?? '') && !has(own[key]!))
      .map((key) => `${key}: no "${names.join('" or "')}" for "${word}" in "${own[key]}"`)
  })
  expect(unlike, `the names that ${path} gives`).toEqual([])
})
