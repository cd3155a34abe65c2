import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import LiveLocationCard from './LiveLocationCard'

it.each([
  [true, '<b>Ada</b> & Co', "<b>Ada</b> & Co's locationView live location"],
  [false, 'Ada', "Ada's locationSharing ended"],
])('when it is %s that "%s" shares, it says so', (isLive, username, text) => {
  const { container } = render(
    <LiveLocationCard isLive={isLive} username={username} onClickShowLiveLocations={() => {}} />,
  )
  expect(container.textContent).toBe(text)
  expect(screen.queryAllByRole('button')).toHaveLength(isLive ? 1 : 0)
})
