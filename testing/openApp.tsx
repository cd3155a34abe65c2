import { render } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import { LazySignedInApp } from '@/shell/app/LazySignedInApp'
import MainAppRoot from '@/shell/MainAppRoot'
import { signIn, startBackend } from './startBackend'
// Imported here so that most of the code loads before a test starts. On a busy machine, loading it takes long enough to
// use up much of a test's time.
import '@/shell/app/SignedInApp'

/**
 * Opens the whole app as somebody who is signed in, by default Ada:
 *
 *     const { backend, user } = await openApp('/clubs', { as: 'bruno' })
 *     await user.click(await screen.findByText('Zoo Gate Meetups'))
 *
 * A test that has to change the backend before the first request starts one itself and passes it in. The app opens on
 * the list of the first tab, since a map is slow.
 */
export async function openApp(path = '/activity-center', { as = '', backend = startBackend() } = {}) {
  if (as) signIn(backend, as)
  window.history.replaceState(null, '', path)
  await LazySignedInApp.preload()
  const app = render(
    <BrowserRouter useTransitions={false}>
      <MainAppRoot />
    </BrowserRouter>,
  )
  return { backend, user: userEvent.setup(), ...app }
}
