import { render } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import PublicSiteRoot from '@/public-web/PublicSiteRoot'
import { startBackend } from './startBackend'

/** Opens a page for people without an account, as on a computer. */
export function openPublicPage(path: string, backend = startBackend()) {
  window.history.replaceState(null, '', path)
  const page = render(
    <BrowserRouter useTransitions={false}>
      <PublicSiteRoot />
    </BrowserRouter>,
  )
  return { backend, user: userEvent.setup(), ...page }
}
