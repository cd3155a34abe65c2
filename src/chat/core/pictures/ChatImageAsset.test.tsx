import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { ChatImageAsset } from './ChatImageAsset'

const room = () => screen.getByRole('button', { name: 'Open photo' })
const image = () => room().querySelector('img')!

const load = (naturalWidth: number, naturalHeight: number) => {
  Object.defineProperties(image(), {
    naturalWidth: { value: naturalWidth },
    naturalHeight: { value: naturalHeight },
  })
  fireEvent.load(image())
}

it.each([
  [1200, 600, 300, 150],
  [600, 1200, 150, 300],
  [100, 80, 100, 80],
])('a picture of %i by %i has %i by %i pixels of room before it loads', (width, height, ...expected) => {
  render(<ChatImageAsset url="/a.png" width={width} height={height} canPreview />)
  const { style } = room()
  expect([style.width, style.maxHeight]).toEqual(expected.map((size) => `${size}px`))
})

it('a picture without a given size has its room at once when it comes back, and shows no spinner again', () => {
  const picture = <ChatImageAsset url="/b.png" canPreview />
  const { unmount } = render(picture)
  expect(room().style.width).toBe('')
  expect(room().querySelector('svg')).toBeTruthy()
  load(800, 400)
  expect(room().style.width).toBe('300px')
  unmount()
  render(picture)
  expect(room().style.width).toBe('300px')
  expect(room().querySelector('svg')).toBeNull()
})

it('a picture that fails keeps its room, and cannot be opened', () => {
  render(<ChatImageAsset url="/c.png" width={200} height={100} canPreview />)
  fireEvent.error(image())
  expect(room()).toHaveProperty('disabled', true)
  expect(room().style.width).toBe('200px')
  expect(room().querySelector('svg')).toBeTruthy()
})
