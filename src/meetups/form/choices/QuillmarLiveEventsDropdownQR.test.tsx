import { screen } from '@testing-library/react'
import { useState } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { Location } from '@/core/geo/LatLng'
import { delay } from '@/core/time/timeout'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { QuillmarLiveEventsDropdownQR } from './QuillmarLiveEventsDropdownQR'

const NEAR = { latitude: 51.5, longitude: -0.12 }
const FAR = { latitude: 52, longitude: -0.12 }
const showFeedbackToast = vi.fn<Toasts['showFeedbackToast']>()
const TOASTS = { showFeedbackToast } as Partial<Toasts> as Toasts
beforeEach(() => void showFeedbackToast.mockClear())

function Field({ place, initialId }: { place?: Location; initialId?: string }) {
  const [id, setId] = useState(initialId)
  return (
    <ToastContext value={TOASTS}>
      <QuillmarLiveEventsDropdownQR
        clubGame=""
        currentMeetupLocation={place}
        selectedQuillmarLiveEventId={id}
        selectQuillmarLiveEvent={(liveEvent) => setId(liveEvent?.id)}
      />
      <output>{id}</output>
    </ToastContext>
  )
}

it('a meetup that is moved away from its live event loses it, and the person is told once', async () => {
  const { user, rerender } = renderWithBackend(<Field place={NEAR} />)
  await user.click(await screen.findByRole('button', { name: /e.g. Moorfest$/ }))
  await user.click(screen.getByRole('radio', { name: /River parade/ }))
  expect(screen.getByRole('status').textContent).toBe('')
  await user.click(screen.getByRole('button', { name: 'Apply' }))
  expect(screen.getByRole('status').textContent).toBe('river-parade')

  rerender(<Field place={{ ...NEAR }} />)
  expect(showFeedbackToast).not.toHaveBeenCalled()
  for (const place of [FAR, undefined]) rerender(<Field place={place} />)
  expect(screen.getByRole('status').textContent).toBe('')
  expect(showFeedbackToast.mock.calls).toEqual([
    ["Your meetup is now too far from River parade, so they're no longer linked", 'none', false, true],
  ])
})

it('a tap on a live event that is too far away says how near it must be', async () => {
  const { user } = renderWithBackend(<Field place={FAR} />)
  await user.click(await screen.findByRole('button', { name: /e.g. Moorfest$/ }))
  await user.click(screen.getByRole('radio', { name: /Super Megas/ }))
  expect(showFeedbackToast).not.toHaveBeenCalled()
  await user.click(screen.getByRole('radio', { name: /^River parade.*Only for meetups near this event$/ }))
  expect(showFeedbackToast).toHaveBeenCalledExactlyOnceWith(
    'Meetup location needs to be within 2,000 meters of the selected live event',
    'mapPin',
    false,
    true,
  )
  await user.click(screen.getByRole('button', { name: 'Apply' }))
  expect(screen.getByRole('status').textContent).toBe('super-megas')
})

it('a saved meetup keeps a live event that is no longer offered, wherever it is moved', async () => {
  const { rerender } = renderWithBackend(<Field place={NEAR} initialId="last-year" />)
  await screen.findByRole('button', { name: /e.g. Moorfest$/ })
  rerender(<Field place={FAR} initialId="last-year" />)
  expect(screen.getByRole('status').textContent).toBe('last-year')
})

it('there is no field if the live events can’t be loaded', async () => {
  const backend = startBackend()
  backend.control.answer('QuillmarLiveEventsDropdownQR_Query', { status: 503 })
  renderWithBackend(<Field place={NEAR} />, backend)
  await expect.poll(() => backend.control.received).toHaveLength(1)
  await delay(50)
  expect(screen.getByRole('status').parentElement!.textContent).toBe('')
})
