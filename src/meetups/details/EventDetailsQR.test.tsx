import { act, screen, within } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { TimeMs } from '@/core/time/TimeMs'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import type { Meetup } from '../../../backend/meetups/Meetup'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import '../actions/OpenMeetupDialog'
import EventDetailsQR from './EventDetailsQR'

const App = ({ eventId }: { eventId: string }) => (
  <BrowserRouter>
    <ConnectedToGateway>
      <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flag === FeatureFlag.EVENT_LOCATION_SHARE }}>
        <EventDetailsQR isOpen close={() => {}} eventId={eventId} />
      </FeatureFlagContext>
    </ConnectedToGateway>
  </BrowserRouter>
)

beforeEach(() => {
  simulateMapScript()
  vi.spyOn(console, 'info').mockReturnValue()
})

/** Opens a meetup as Ada. */
async function openMeetup(eventId: string, changes: Partial<Meetup> = {}) {
  const backend = startBackend()
  const meetup = Object.assign(backend.data.meetups.known.get(eventId)!, changes)
  const page = renderWithBackend(<App eventId={eventId} />, backend)
  await screen.findByRole('heading', { name: meetup.name })
  return { ...page, meetup }
}

// Ada runs the groups of all these meetups but the last one, which she only hosts.
it.each<[string, string, Partial<Meetup>, string[]]>([
  ['those who run the group', 'sunday-picnic', {}, ['Choose photo', 'Edit', 'Edit']],
  [
    'those who run it, before it has a photo or a place',
    'sunday-picnic',
    { photoId: null, place: null },
    ['Choose photo', 'Edit'],
  ],
  [
    'those who run it, but not where it is held',
    'sunday-picnic',
    { dropId: 'gym' },
    ['Choose photo', 'Edit'],
  ],
  ['nobody once it has begun', 'raid-evening', {}, []],
  ['no other host', 'night-owls-council', { creatorId: 'ada' }, []],
])('can be edited on the page by %s', async (_, eventId, changes, names) => {
  await openMeetup(eventId, changes)
  const buttons = screen.queryAllByRole('button', { name: /^(Choose|Edit)/ })
  expect(buttons.map((button) => button.textContent)).toEqual(names)
})

const HAS_COME: Partial<Meetup> = { answers: new Map([['ada', 'CHECKED_IN']]) }
const IS_HOST: Partial<Meetup> = { creatorId: 'ada' }
const REWARD = 'Check-in Rewards Eligible'

// People are meeting there right now.
it.each<[string, Partial<Meetup>, string[]]>([
  ['a guest', {}, [REWARD, 'Show code', 'Check in']],
  ['a guest of a meetup that has no place', { place: null }, [REWARD, 'RSVP', "I'm going"]],
  ['a guest who is early', { startsAt: Date.now() + TimeMs.HOUR }, [REWARD, 'RSVP', "I'm going"]],
  ['a guest who has come', HAS_COME, ['Checked in']],
  ['the host', IS_HOST, [REWARD, 'Scan code', 'Check in']],
  ['the host who has come', { ...IS_HOST, ...HAS_COME }, ['Scan code', 'Share location']],
  [
    'the host when it is over',
    { ...IS_HOST, ...HAS_COME, endsAt: Date.now() - TimeMs.MINUTE },
    ['Scan code', 'Checked in'],
  ],
])('offers %s what can be done now', async (_, changes, texts) => {
  await openMeetup('harbour-walk', changes)
  const offered = screen.getAllByText(
    /^(Check-in Rewards Eligible|Show code|Scan code|RSVP|Check in|Checked in|I'm going|Share location)$/,
  )
  expect(offered.map(({ textContent }) => textContent)).toEqual(texts)
})

it('tells the host that guests can still follow them after the meetup', async () => {
  const backend = startBackend()
  const hasEnded = { ...IS_HOST, ...HAS_COME, endsAt: Date.now() - TimeMs.MINUTE }
  Object.assign(backend.data.meetups.known.get('harbour-walk')!, hasEnded)
  backend.data.locationSharing.push({
    id: 'share',
    userId: 'ada',
    sharedWith: { eventId: 'harbour-walk' },
    expiresAt: Date.now() + TimeMs.HOUR,
    isStopped: false,
  })
  renderWithBackend(<App eventId="harbour-walk" />, backend)
  await screen.findByRole('button', { name: 'Sharing location' })
})

it('lets nobody join a meetup that is over', async () => {
  await openMeetup('harbour-walk', { answers: new Map(), endsAt: Date.now() - TimeMs.MINUTE })
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Join meetup' }).disabled).toBe(true)
})

it('shows the local time of somebody who has travelled while their phone slept', async () => {
  const { TZ } = process.env
  process.env.TZ = 'Europe/London'
  await openMeetup('harbour-walk', { startsAt: Date.UTC(2030, 0, 5, 12), endsAt: Date.UTC(2030, 0, 5, 14) })
  screen.getByText('12:00 PM - 2:00 PM')
  process.env.TZ = 'Asia/Tokyo'
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  await screen.findByText('9:00 PM - 11:00 PM')
  process.env.TZ = TZ
})

it('tells the host on the web site that sharing the location needs the phone app', async () => {
  const { user } = await openMeetup('harbour-walk', { ...IS_HOST, ...HAS_COME })
  await user.click(screen.getByRole('button', { name: 'Share location' }))
  await screen.findByText("You'll need the phone app to show your guests where you are.")
})

it('tells a host who has set no location that nobody can check in', async () => {
  const backend = startBackend()
  Object.assign(backend.data.meetups.known.get('harbour-walk')!, { ...IS_HOST, place: null })
  const { user } = renderWithBackend(
    <ToastProvider>
      <App eventId="harbour-walk" />
    </ToastProvider>,
    backend,
  )
  await user.click(await screen.findByRole('button', { name: 'Scan code' }))
  await screen.findByText('Nobody can check in to a meetup without a location')
})

it('lets people read, report and delete comments after the host has closed them', async () => {
  const { user } = await openMeetup('harbour-walk', { commentsPermissions: 'NO_ONE' })
  expect(screen.queryByRole('button', { name: 'Comments disabled' })).toBeNull()
  await user.click(screen.getByRole('button', { name: /^Comments/ }))
  const pane = within(await screen.findByRole('dialog', { name: 'Comments' }))
  expect(await pane.findAllByRole('button', { name: 'More options' })).not.toHaveLength(0)
})

it('says so when the meetup is gone', async () => {
  renderWithBackend(<App eventId="cancelled" />)
  await screen.findByRole('dialog', { name: 'This meetup is no longer available.' })
  screen.getByRole('button', { name: 'Back' })
})

describe('somebody who shows their code', () => {
  const getCodeButton = () => screen.queryByRole('button', { name: 'Show code' })

  it.each([
    ['ACCEPTED', '19'],
    ['DECLINED', '18'],
  ] as const)('(answer before: %s) sees at once that the host has scanned it', async (answer, before) => {
    const { backend, user, meetup } = await openMeetup('harbour-walk')
    meetup.answers.set('ada', answer)
    const tell = (userId: string, passcode: string) =>
      act(async () => {
        const arrival = { eventId: meetup.id, userId, passcode }
        backend.data.realtime.publish(`meetup-${meetup.id}`, PushJsonAction.MEETUP_CHECK_IN, arrival)
      })
    await untilSubscribed(backend, `meetup-${meetup.id}`)
    await act(async () => {
      backend.data.realtime.publish(`meetup-${meetup.id}`, PushJsonAction.MEETUP_UPDATED, {})
    })
    await screen.findByText(before)

    await tell('ada', 'TOO-EARLY')
    await user.click(getCodeButton()!)
    await tell('cleo', 'OF-CLEO')
    expect(getCodeButton()).toBeTruthy()

    await tell('ada', 'OF-ADA')
    await screen.findByText(/OF-ADA/)
    expect(getCodeButton()).toBeNull()
    screen.getByText('19')
    expect(document.body.textContent).not.toMatch(/TOO-EARLY|OF-CLEO/)
  })
})
