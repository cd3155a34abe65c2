import { render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { SplitAvatar } from './SplitAvatar'

it.each([
  [
    ['/a', '', '/b'],
    ['/a', '/b'],
  ],
  [
    ['/a', '/b', '/c', '/d', '/e'],
    ['/a', '/b', '/c', '/d'],
  ],
  [['/a', ''], []],
])('for %j, shows %j', (avatarUrls, shown) => {
  const { container } = render(<SplitAvatar avatarUrls={avatarUrls} />)
  const tiles = Array.from(container.querySelectorAll<HTMLElement>('[style*="background-image"]'))
  expect(tiles.map(({ style }) => style.backgroundImage)).toEqual(shown.map((url) => `url("${url}")`))
})
