import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import LiveLocationCard from './LiveLocationCard'

it.each([
  ['who shares', { isLive: true }, '<b>Ada</b> & Co', "<b>Ada</b> & Co's locationView live location"],
  ['that it has ended', { isLive: false }, 'Ada', "Ada's locationSharing ended"],
  [
    'when it is not for the viewer',
    { isLive: true, isVisible: false },
    'Ada',
    "Ada's locationNot shared with you",
  ],
])('says %s', (_, share, username, text) => {
  const { container } = render(
    <LiveLocationCard {...share} username={username} onClickShowLiveLocations={() => {}} />,
  )
  expect(container.textContent).toBe(text)
  expect(screen.queryAllByRole('button')).toHaveLength(text.includes('View') ? 1 : 0)
})
