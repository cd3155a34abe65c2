import { expect, it } from 'vitest'
import { installPlayedGame } from './installPlayedGame'

it('opens the page as a host game does', () => {
  window.history.replaceState(null, '', '/activity-center?name=a%2Bb')
  installPlayedGame(window, 'OBRINTH')
  expect(window.location.search).toBe(
    '?interopType=unity&embeddedClientInfo=%7B%22Game%22%3A%22OBRINTH%22%2C%22Language%22%3A%22en%22%7D&name=a%2Bb',
  )
})
