import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { POST_IMAGE_FALLBACK } from './staticImages'
import { UIImage } from './UIImage'

const address = () => screen.getByRole('img').getAttribute('src')

it('shows the fallback for a picture that fails, and tries every new address first', () => {
  const onError = vi.fn()
  const { rerender } = render(<UIImage src="/a.png" alt="Park" errorClassName="broken" onError={onError} />)
  fireEvent.error(screen.getByRole('img'))
  expect(address()).toBe(POST_IMAGE_FALLBACK.src)
  expect(screen.getByRole('img').className).toBe('broken')
  expect(onError).toHaveBeenCalledOnce()

  rerender(<UIImage src="/b.png" alt="Park" />)
  expect(address()).toBe('/b.png')
  rerender(<UIImage src="/a.png" alt="Park" />)
  expect(address()).toBe('/a.png')
})

it('tries a picture again once the network is back', () => {
  render(<UIImage src="/a.png" alt="Park" />)
  for (const _ of ['tunnel', 'next tunnel']) {
    fireEvent.error(screen.getByRole('img'))
    expect(address()).toBe(POST_IMAGE_FALLBACK.src)
    act(() => void window.dispatchEvent(new Event('online')))
    expect(address()).toBe('/a.png')
  }
})

it('shows something else if a picture is missing or fails to load', () => {
  const { rerender } = render(<UIImage src="/a.png" alt="Park" fallback="No park" />)
  fireEvent.error(screen.getByRole('img'))
  expect(screen.queryByRole('img')).toBeNull()
  screen.getByText('No park')
  rerender(<UIImage src="/b.png" alt="Park" fallback="No park" />)
  expect(address()).toBe('/b.png')
  rerender(<UIImage src={null} alt="Park" fallback="No park" />)
  screen.getByText('No park')
})

it('draws the app’s own pictures in their proportions, and keeps their space free until the network is back', () => {
  render(<UIImage src={QUILLMAR_LOGO_IMAGE} alt="Logo" />)
  fireEvent.error(screen.getByRole('img'))
  expect(address()).toMatch(/^data:/)
  act(() => void window.dispatchEvent(new Event('online')))
  expect(address()).toBe(QUILLMAR_LOGO_IMAGE.src)
  expect(screen.getByRole('img').style.height).toBe('auto')
  expect(screen.getByRole('img').getAttributeNames(), 'the preview stays out').not.toContain('blurdataurl')
})
