import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { type Analytics, AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { createMeetup } from '../../../../backend/meetups/Meetup'
import { Address, getAddress } from '../../../../testing/Address'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../../testing/startBackend'
import { MessageText } from './MessageText'
// Loaded in advance, since that takes long on a busy machine.
import '@/meetups/details/EventDetailsQR'

const showFeedbackToast = vi.fn()

beforeEach(() => void vi.clearAllMocks())

function open(path: string) {
  const backend = startBackend()
  signIn(backend, 'ada')
  const place = { lat: 51.5, lng: -0.1 }
  for (const meetup of [
    createMeetup({ id: 'raid', name: 'Raid', creatorId: 'ada', clubId: 'harbour-hunters' }),
    createMeetup({ id: 'walk', name: 'Walk', creatorId: 'ada', place }),
  ]) {
    backend.data.meetups.known.set(meetup.id, meetup)
  }
  backend.data.links.set('poster', 'raid')
  return renderWithBackend(
    <MemoryRouter initialEntries={['/messages']}>
      <ToastContext value={{ showFeedbackToast } as Partial<Toasts> as Toasts}>
        <AnalyticsContext value={{ trackClientAction: async () => {} } as Partial<Analytics> as Analytics}>
          <MessageText markdown={`See ${window.location.origin}${path}`} />
        </AnalyticsContext>
      </ToastContext>
      <Address />
    </MemoryRouter>,
    backend,
  )
}

it.each([
  ['/e/raid', /^\/clubs\/harbour-hunters\/.*=raid$/],
  ['/poster', /^\/clubs\/harbour-hunters\/.*=raid$/],
])('%s opens its meetup', async (path, place) => {
  const { user } = open(path)
  await user.click(screen.getByRole('link'))
  await waitFor(() => expect(getAddress()).toMatch(place))
  expect(showFeedbackToast).not.toHaveBeenCalled()
})

it('opens a meetup without a group over the chat', async () => {
  const { user } = open('/e/walk')
  await user.click(screen.getByRole('link'))
  await screen.findByRole('heading', { name: 'Walk' })
  expect(getAddress()).toBe('/messages')
})

it.each(['/e/nothing', '/nothing'])('%s says that there is no such meetup', async (path) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { user } = open(path)
  await user.click(screen.getByRole('link'))
  await waitFor(() => expect(showFeedbackToast).toHaveBeenCalledOnce())
  expect(showFeedbackToast).toHaveBeenCalledWith('This meetup does not exist', 'none', true)
  expect(getAddress()).toBe('/messages')
})
