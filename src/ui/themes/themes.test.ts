import { beforeEach, expect, it } from 'vitest'
import { ThemeStore } from '@/core/storage/ThemeStore'
import { applyThemeFromUrlOrStore } from './applyThemeFromUrlOrStore'
import { applyTheme, removeThemeClasses } from './themes'

beforeEach(() => {
  document.body.className = 'keyboard-open'
})

it.each([
  { address: '?theme=grimh', stored: null, shown: 'theme-grimh', kept: 'grimh' },
  { address: '', stored: 'dark', shown: 'theme-dark', kept: 'dark' },
  { address: '?theme=neon', stored: 'dark', shown: '', kept: 'dark' },
  { address: '?theme=Dark', stored: null, shown: '', kept: null },
  { address: '?theme=constructor', stored: null, shown: '', kept: null },
  { address: '?theme=default', stored: 'dark', shown: '', kept: 'default' },
])('the address $address and the stored $stored show $shown', ({ address, stored, shown, kept }) => {
  window.history.replaceState(null, '', `/${address}`)
  ThemeStore.set('lastSavedTheme', stored)
  applyThemeFromUrlOrStore()
  expect(document.body.className).toBe(`keyboard-open ${shown}`.trim())
  expect(ThemeStore.get('lastSavedTheme')).toBe(kept)
})

it('removes all themes from the page, and nothing else', () => {
  applyTheme('grimh')
  applyTheme('mrl')
  removeThemeClasses()
  expect(document.body.className).toBe('keyboard-open')
})
