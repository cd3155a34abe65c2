import { render } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import { LazySignedInApp } from '@/shell/app/LazySignedInApp'
import MainAppRoot from '@/shell/MainAppRoot'
import { signIn, startBackend } from './startBackend'
// Most of the code comes before a test begins, whose time it would take on a busy machine.
import '@/shell/app/SignedInApp'

/**
 * Opens the whole app as somebody who is signed in:
 *
 *     const { backend, user } = await openApp('/clubs', { as: 'bruno' })
 *     await user.click(await screen.findByText('Zoo Gate Meetups'))
 *
 * A test that has something to arrange before the first request starts the backend itself and hands it over. The app opens
 * on the first tab's list: a map takes its time.
 */
export async function openApp(path = '/activity-center', { as = 'ada', backend = startBackend() } = {}) {
  signIn(backend, as)
  window.history.replaceState(null, '', path)
  await LazySignedInApp.loadAhead()
  const app = render(
    <BrowserRouter useTransitions={false}>
      <MainAppRoot />
    </BrowserRouter>,
  )
  return { backend, user: userEvent.setup(), ...app }
}
