import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, expect, it, vi } from 'vitest'
import type { AppHydrationRefresherTest_Query } from '@/__generated__/AppHydrationRefresherTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { TimeMs } from '@/core/time/TimeMs'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { AppHydrationRefresher } from './AppHydrationRefresher'
// Loaded before the clock stands still.
import './refreshHydration'

afterEach(() => vi.useRealTimers())

it('the marks of the tab bar follow the backend, also after a failure', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = renderWithBackend(
    <>
      <AppHydrationRefresher />
      <QueryView<AppHydrationRefresherTest_Query>
        query={graphql`
          query AppHydrationRefresherTest_Query {
            unreadDirectMessagesCount
          }
        `}
        variables={{}}
      >
        {({ unreadDirectMessagesCount }) => `Unread: ${unreadDirectMessagesCount}`}
      </QueryView>
    </>,
  )
  await screen.findByText('Unread: 2')
  backend.control.changePerson('ada', { unreadDirectMessagesCount: 5 })
  backend.control.answer('AppHydrationRefresher_Query', { status: 500 })
  await vi.advanceTimersByTimeAsync(5 * TimeMs.MINUTE)
  expect(screen.getByText('Unread: 2')).toBeTruthy()
  await vi.advanceTimersByTimeAsync(5 * TimeMs.MINUTE)
  expect(await screen.findByText('Unread: 5')).toBeTruthy()
})
