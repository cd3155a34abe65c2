import { render } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ReactNode } from 'react'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { startBackend } from './startBackend'

/**
 * Draws a component over the app's own data layer:
 *
 *     const { backend, user } = renderWithBackend(<ClubPage />)
 *     await user.click(await screen.findByRole('button', { name: 'Join' }))
 *
 * A test that has to change the backend before the first request starts it itself and hands it over.
 */
export const renderWithBackend = (ui: ReactNode, backend = startBackend()) => ({
  backend,
  user: userEvent.setup(),
  ...render(ui, { wrapper: GraphQLEnvironmentProvider }),
})
