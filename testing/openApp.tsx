import { render } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import { LazySignedInApp } from '@/shell/app/LazySignedInApp'
import MainAppRoot from '@/shell/MainAppRoot'
import { signIn, startBackend } from './startBackend'
// Imported here to load most of the code before a test starts: on a busy machine, this would take much of the test's
// time.
import '@/shell/app/SignedInApp'

/**
 * Opens the whole app as somebody who is signed in, by default as Ada:
 *
 *     const { backend, user } = await openApp('/clubs', { as: 'bruno' })
 *     await user.click(await screen.findByText('Zoo Gate Meetups'))
 *
 * A test that has to change the backend before the first request starts it itself and hands it over. The app opens
 * on the list of the first tab, since a map is slow.
 */
export async function openApp(path = '/activity-center', { as = '', backend = startBackend() } = {}) {
  if (as) signIn(backend, as)
  window.history.replaceState(null, '', path)
  await LazySignedInApp.loadAhead()
  const app = render(
    <BrowserRouter useTransitions={false}>
      <MainAppRoot />
    </BrowserRouter>,
  )
  return { backend, user: userEvent.setup(), ...app }
}
