import { render, screen } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import OAuthSuccessPage from './OAuthSuccessPage'

const state = encodeURIComponent(btoa('{"CsrfToken":"c+/="}'))

it.each([
  [`?token=s&state=${state}&loginProvider=google`, { sessionToken: 's', csrfToken: 'c+/=' }, 'Success'],
  ['?token=s', { sessionToken: 's', csrfToken: '' }, 'Sorry, something went wrong.'],
  ['?isPermanentBan=true&reasons=SPAM', { refusal: '?isPermanentBan=true&reasons=SPAM' }, null],
])('hands over what "%s" says, and keeps nothing of it in the address', (search, outcome, title) => {
  const opener = { postMessage: vi.fn() }
  vi.stubGlobal('opener', opener)
  window.history.replaceState(null, '', `/public/oauth/success${search}`)
  render(<OAuthSuccessPage />, { wrapper: BrowserRouter })
  expect(opener.postMessage.mock.calls).toEqual([[outcome, window.location.origin]])
  expect(window.location.pathname + window.location.search).toBe('/public/oauth/success')
  expect(screen.queryByRole('heading')?.textContent ?? null).toBe(title)
})
