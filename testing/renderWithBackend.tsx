import { render } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { PropsWithChildren, ReactNode } from 'react'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { startBackend } from './startBackend'

const Page = ({ children }: PropsWithChildren) => (
  <GraphQLEnvironmentProvider>
    <QuillmarPageProvider isActivePage pageId="page">
      {children}
    </QuillmarPageProvider>
  </GraphQLEnvironmentProvider>
)

/**
 * Renders a component over the app's own data layer, as part of the page in front:
 *
 *     const { backend, user } = renderWithBackend(<ClubPage />)
 *     await user.click(await screen.findByRole('button', { name: 'Join' }))
 *
 * A test that has to change the backend before the first request starts one itself and passes it in.
 */
export const renderWithBackend = (ui: ReactNode, backend = startBackend()) => ({
  backend,
  user: userEvent.setup(),
  ...render(ui, { wrapper: Page }),
})
