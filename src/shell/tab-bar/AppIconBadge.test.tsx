import { act } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterAll, expect, it, vi } from 'vitest'
import { renderWithBackend } from '@/../testing/renderWithBackend'
import { startBackend } from '@/../testing/startBackend'
import type { AppIconBadgeTest_Query } from '@/__generated__/AppIconBadgeTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { AppIconBadge } from './AppIconBadge'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('@/../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})
afterAll(() => phone.remove())

it('sets the number again when somebody comes back, since a notification may have changed it', async () => {
  const backend = startBackend()
  phone.arrange({ preferences: { ...backend.control.openSession('ada', 'phone') } })
  renderWithBackend(
    <QueryView<AppIconBadgeTest_Query>
      query={graphql`
        query AppIconBadgeTest_Query {
          ...AppIconBadge_query
        }
      `}
      variables={{}}
    >
      {(query) => <AppIconBadge query={query} />}
    </QueryView>,
    backend,
  )
  const getLatest = () =>
    phone.calls.findLast(({ method }) => method === 'QuillmarPushNotifications.setBadgeCount')?.options
  await vi.waitFor(() => expect(getLatest()).toEqual({ count: 3 }))
  act(() => phone.arrange({ isActive: false }))
  phone.calls.length = 0
  act(() => phone.arrange({ isActive: true }))
  await vi.waitFor(() => expect(getLatest()).toEqual({ count: 3 }))
})
