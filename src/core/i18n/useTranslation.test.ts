import { afterEach, expect, it } from 'vitest'
import { i18n } from './i18n'
import { t } from './useTranslation'

const { language } = i18n
afterEach(() => void Object.assign(i18n, { language }))

it.each([
  ['en', 'Level 1,234'],
  ['de', 'Level 1.234'],
])('writes a number as people do in "%s"', (language, text) => {
  Object.assign(i18n, { language })
  expect(t('LEVEL', { level: 1234 })).toBe(text)
})

it('shows the default if the backend names a text that this version does not have', () => {
  expect(t('FRIENDS_OF_FRIENDS_OF_FRIENDS', { defaultValue: 'Everyone' })).toBe('Everyone')
})
