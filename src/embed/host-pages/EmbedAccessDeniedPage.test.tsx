import { render, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import { Address, getAddress } from '../../../testing/Address'
import { tap } from '../../../testing/tap'
import { EmbedAccessDeniedPage } from './EmbedAccessDeniedPage'

const BANNED = /^You've been permanently banned.*policies:Spam policyMisinformation policy/
const SUSPENDED = /^You've been temporarily suspended.*policies:Spam policy/

it.each([
  ['isPermanentBan=true&isSuspended=1&reasons=SPAM,MISINFORMATION,SPAM', BANNED, true, '?isSuspended=1'],
  ['isSuspended=4070908800&reasons=SPAM&hasAppealed=true&from=map', SUSPENDED, false, '?from=map'],
  ['isSuspended=4070908800', /Please check back on Jan 1, 2099/, true, ''],
  ['isSuspended=4070908800.5', /Please check back on Jan 1, 2099/, true, ''],
  ['isSuspended=soon', /Please check back later/, true, ''],
  ['isSuspended=12h&reasons=SPAM', /suspended due to((?!1970|Invalid).)*$/, true, ''],
  ['from=map', /^Sorry, something went wrong. Please try again.Cancel$/, false, '?from=map'],
])('explains "%s", and keeps none of it in the address', async (query, text, offersAppeal, rest) => {
  render(
    <MemoryRouter initialEntries={[`/embed/punishment?${query}`]}>
      <EmbedAccessDeniedPage />
      <Address />
    </MemoryRouter>,
  )
  const notice = screen.getByRole('dialog')
  expect(notice.textContent).toMatch(text)
  expect(screen.queryByText(/submit an appeal/i) !== null).toBe(offersAppeal)
  await tap(query === 'from=map' ? 'Cancel' : 'Close')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(getAddress()).toBe(`/embed/punishment${rest}`)
})
