import { fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { UILinkMenuItem } from './UILinkMenuItem'
import { UIMenuGroup } from './UIMenuGroup'
import { UIMenuItem } from './UIMenuItem'

const onClick = vi.fn()
beforeEach(() => onClick.mockClear())

const isDimmed = (text: string) => Boolean(screen.getByText(text).closest('[class*=disabled], [class*=off]'))

it('has rows that can be tapped or chosen by keyboard', () => {
  render(
    <UIMenuGroup label="Settings">
      <UIMenuItem name="Language" onClick={onClick} />
      <p>No row</p>
    </UIMenuGroup>,
  )
  expect(screen.getByRole('group', { name: 'Settings' }).textContent).toBe('SettingsLanguage')
  const row = screen.getByRole('button', { name: 'Language' })
  fireEvent.click(row)
  for (const key of ['Enter', ' ', 'a']) fireEvent.keyDown(row, { key })
  expect(onClick).toHaveBeenCalledTimes(3)
  expect(isDimmed('Settings')).toBe(false)
})

it.each([
  ['the group is', true, false],
  ['all rows are', false, true],
])('is dimmed and ignores taps when %s disabled', (_, isGroupDisabled, areRowsDisabled) => {
  render(
    <UIMenuGroup label="Settings" disabled={isGroupDisabled}>
      <UIMenuItem name="Language" disabled={areRowsDisabled} onClick={onClick} />
      <UILinkMenuItem name="Help" href="example.com" disabled={areRowsDisabled} onClick={onClick} />
    </UIMenuGroup>,
  )
  expect(['Settings', 'Language', 'Help'].map(isDimmed)).toEqual([true, true, true])
  fireEvent.click(screen.getByText('Language'))
  expect(fireEvent.click(screen.getByRole('link')), 'the browser follows the link').toBe(false)
  expect(onClick).not.toHaveBeenCalled()
})

it.each([
  ['an arrow', {}, 'Friends', true],
  ['nothing', { hideEndAdornment: true }, 'Friends', false],
  ['its own end', { hideEndAdornment: true, renderEndAdornment: () => '12' }, 'Friends12', false],
])('has rows with %s', (_, end, text, hasArrow) => {
  render(<UIMenuItem name="Friends" {...end} />)
  expect(document.body.textContent).toBe(text)
  expect(Boolean(document.querySelector('[class*=icon]'))).toBe(hasArrow)
})
