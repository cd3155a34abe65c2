import { render, screen } from '@testing-library/react'
import { Trans } from 'react-i18next'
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

it('has an English text for every key that the code shows', () => {
  const code = import.meta.glob<string>('/src/**/*.{ts,tsx}', {
    query: '?raw',
    import: 'default',
    eager: true,
  })
  const keys = Object.values(code).flatMap((file) => [
    ...file.matchAll(/(?:\bt\(\s*|i18nKey=)["']([A-Z][A-Z\d_]+)["']/g),
  ])
  expect(keys.map(([, key]) => key).filter((key) => !(key! in english))).toEqual([])
})

it('shows the tagged part of a text as a link', () => {
  // biome-ignore lint/a11y/useAnchorContent: its content is the tagged text
  render(<Trans i18nKey="ERROR_EDIT_INAPPROPRIATE_NAME" components={{ LINK: <a href="/guidelines" /> }} />)
  expect(screen.getByRole('link').textContent).toBe('Player Guidelines')
})
