import { render, screen } from '@testing-library/react'
import { MemoryRouter, Route, Routes } from 'react-router'
import { expect, it } from 'vitest'
import { RedirectWithParams } from './RedirectWithParams'
import { useRouter } from './useRouter'

function Address() {
  const { location, navigate } = useRouter()
  return (
    <button type="button" onClick={() => navigate(-1)}>
      {location.pathname + location.search}
    </button>
  )
}

it.each([
  ['/old/channel/77', '/new/:subRoute/:channelId', '/new/channel/77'],
  ['/old/channel/a%2Fb%3Fc', '/new/:channelId', '/new/a%2Fb%3Fc'],
  ['/old/channel/77', '/new/:channelIdOfGame/:other', '/new/:channelIdOfGame/:other'],
  ['/old/channel/77?messageId=9', '/new/:channelId', '/new/77?messageId=9'],
])('redirects %s by the pattern %s to %s, without adding a history entry', async (from, to, target) => {
  render(
    <MemoryRouter initialEntries={['/first', from]}>
      <Routes>
        <Route path="/old/:subRoute/:channelId" element={<RedirectWithParams to={to} />} />
        <Route path="*" element={<Address />} />
      </Routes>
    </MemoryRouter>,
  )
  const address = screen.getByRole('button', { name: target })
  address.click()
  expect(await screen.findByText('/first')).toBeTruthy()
})
