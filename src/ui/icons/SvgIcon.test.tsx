import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { FlareIcon } from './FlareIcon'

const icon = () => document.querySelector('svg')!

it('is decoration until it has a title, which then names it', () => {
  const { rerender } = render(<FlareIcon />)
  expect(icon().querySelector('title')).toBeNull()
  expect(icon().getAttribute('aria-hidden')).toBe('true')
  expect(icon().hasAttribute('aria-labelledby')).toBe(false)

  rerender(<FlareIcon title="Flare" titleId="flare" />)
  expect(screen.getByTitle('Flare')).toBe(icon().firstElementChild)
  expect(screen.getByRole('img', { name: 'Flare' })).toBe(icon())
})

it('has its own size, which the screen can override', () => {
  const size = () => ['width', 'height', 'viewBox'].map((name) => icon().getAttribute(name))
  const { rerender } = render(<FlareIcon />)
  expect(size()).toEqual(['32', '33', '0 0 28 29'])
  rerender(<FlareIcon width={24} height={24} />)
  expect(size()).toEqual(['24', '24', '0 0 28 29'])
})
