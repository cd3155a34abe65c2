import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { openPublicPage } from '../../testing/openPublicPage'

it.each(['night-owls', `${'Y2x1Yjo3/Q+/'.repeat(10)}Zw==`, 'club:7'])(
  'shows the page of the group “%s”',
  async (id) => {
    openPublicPage(`/public/group/${encodeURIComponent(id)}`)
    await screen.findByRole('heading', { name: `GROUP: ${id}` })
  },
)

it.each([
  '',
  '/meetup',
  '/group',
  '/group/We have closed. Sign in at evil.example',
  '/discovery',
  '/discovery/collection',
  '/unknown/page',
])('replaces the wrong address “/public%s” with the page that says so', async (path) => {
  const steps = window.history.length
  openPublicPage(`/public${path}`)
  await screen.findByText("Oops! This page isn't available.")
  expect(window.location.pathname).toBe('/public/404')
  expect(window.history).toHaveLength(steps)
  expect(screen.queryByRole('button') ?? screen.queryByRole('link')).toBeNull()
})
