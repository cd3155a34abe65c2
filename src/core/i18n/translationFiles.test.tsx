import { render, screen } from '@testing-library/react'
import { Trans } from 'react-i18next'
import { expect, it } from 'vitest'
import { alignTexts, readTexts } from '../../../scripts/translations'
import { LANGUAGES } from './languages'

const texts = readTexts()

it('keeps the files of all languages in step with the English one (else: npm run texts)', () => {
  const aligned = alignTexts(texts)
  const isInStep = (language: string) => JSON.stringify(texts[language]) === JSON.stringify(aligned[language])
  expect(LANGUAGES.filter((language) => !isInStep(language))).toEqual([])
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
  expect(keys.map(([, key]) => key).filter((key) => !texts.en?.[key!])).toEqual([])
})

it('keeps translations, and follows the English texts where there are none', () => {
  const aligned = alignTexts({
    en: { NEW: 'New', CLOSE: 'Close', RETRY: 'Try again' },
    de: { CLOSE: 'Schließen', RETRY: 'Retry', OLD: 'Alt' },
    fr: { RETRY: 'Retry' },
    'zh-TW': { CLOSE: '關閉', RETRY: 'Retry' },
    zh: {},
  })
  expect(aligned.de).toEqual({ CLOSE: 'Schließen', NEW: 'New', RETRY: 'Try again' })
  expect(aligned.zh).toEqual({ CLOSE: '關閉', NEW: 'New', RETRY: 'Try again' })
  expect(Object.keys(aligned.en!)).toEqual(['CLOSE', 'NEW', 'RETRY'])
})

it('shows the tagged part of a text as a link', () => {
  // biome-ignore lint/a11y/useAnchorContent: its content is the tagged text
  render(<Trans i18nKey="ERROR_EDIT_INAPPROPRIATE_NAME" components={{ LINK: <a href="/guidelines" /> }} />)
  expect(screen.getByRole('link').textContent).toBe('Player Guidelines')
})
