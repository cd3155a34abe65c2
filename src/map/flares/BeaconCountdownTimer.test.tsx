import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { BeaconCountdownTimerTest_Query } from '@/__generated__/BeaconCountdownTimerTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { deviceClock, hearBackendTime } from '@/core/time/hearBackendTime'
import { TimeMs } from '@/core/time/TimeMs'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { findObjectsWithin } from '../../../backend/map/objects/findObjects'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { BeaconCountdownTimer } from './BeaconCountdownTimer'

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }))
afterEach(() => {
  vi.useRealTimers()
  deviceClock.aheadMs = 0
})

/** Opens the countdown, and a gym where the person has lit a flare. */
async function openCountdown(secondsLeft: number) {
  const backend = startBackend()
  const town = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }
  const { id } = findObjectsWithin(backend.data.mapObjects, town, ['MRL_GYM'], true)[0]!
  const now = Date.now()
  const mrlBeacon = {
    id: 'flare',
    dropId: id,
    createdAt: new Date(now).toISOString(),
    expiresAt: new Date(now + secondsLeft * TimeMs.SECOND).toISOString(),
    user: backend.data.accounts.people[0]!,
  }
  backend.data.flares.set('ada', mrlBeacon)
  backend.control.changeMapObject(id, { mrlGym: { beacons: [mrlBeacon] } })
  renderWithBackend(
    <ToastProvider>
      <QueryView<BeaconCountdownTimerTest_Query>
        query={graphql`
          query BeaconCountdownTimerTest_Query($ids: [ID!]!) {
            me {
              ...BeaconCountdownTimer_me
            }
            mapObjectsById(ids: $ids) {
              mrlGym {
                beacons {
                  id
                }
              }
            }
          }
        `}
        variables={{ ids: [id] }}
      >
        {({ me, mapObjectsById: [gym] }) => (
          <>
            <BeaconCountdownTimer me={me!} />
            <p>{gym?.mrlGym?.beacons.length} at the gym</p>
          </>
        )}
      </QueryView>
    </ToastProvider>,
    backend,
  )
  await screen.findByText(/at the gym/)
  // The countdown starts in an effect.
  await act(async () => {})
}

it.each([
  [61 * 60 + 0.9, '61:00'],
  [65.9, '1:05'],
])('with %d seconds left, it reads %s', async (secondsLeft, time) => {
  await openCountdown(secondsLeft)
  expect(screen.getByRole('button').textContent).toBe(time)
})

it('fades in only once, not each time the map comes back', async () => {
  await openCountdown(60 * 60)
  const countdown = screen.getByRole('button')
  expect(countdown.className).toContain('isNew')
  fireEvent.animationEnd(countdown)
  expect(countdown.className).not.toContain('isNew')
})

it('burns as long as the backend says, even on a phone whose clock is an hour fast', async () => {
  hearBackendTime(new Date(Date.now() - TimeMs.HOUR).toUTCString())
  await openCountdown(65 - 3600)
  expect(screen.getByRole('button').textContent).toMatch(/^1:0\d$/)
})

it('says when the flare is over, and puts it out at its gym', async () => {
  await openCountdown(30)
  screen.getByText('1 at the gym')
  act(() => vi.advanceTimersByTime(31 * TimeMs.SECOND))
  await screen.findByText(/^Flare expired after/)
  await screen.findByText('0 at the gym')
  expect(screen.queryByRole('button', { name: /^Your flare/ })).toBeNull()
})

it('a flare that is over before it is shown ends at once', async () => {
  await openCountdown(-1)
  await waitFor(() => screen.getByText('0 at the gym'))
  expect(screen.queryByRole('button')).toBeNull()
})
