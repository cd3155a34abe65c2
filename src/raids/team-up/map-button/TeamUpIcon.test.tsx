import { act, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { TimeMs } from '@/core/time/TimeMs'
import { CurrentLocationContext, type DevicePosition } from '@/location/position/CurrentLocationContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { JoinersInQueueProvider } from '../JoinersInQueueProvider'
import TeamUpIcon from './TeamUpIcon'

const COUNT = 'TeamUpIcon_refetch_Query'
const PLACE: DevicePosition = { timestamp: 1, coords: { latitude: 51.4769, longitude: 0.001 } }

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }))
afterEach(() => void vi.useRealTimers())

function open(...counts: (number | null)[]) {
  const backend = startBackend()
  for (const joinersInQueueByRadius of counts)
    backend.control.answer(COUNT, { body: { data: { mrlTeamUpActivity: { joinersInQueueByRadius } } } })
  const draw = (position?: DevicePosition, isActivePage = true) => (
    <CurrentLocationContext
      value={{
        getKnownPosition: () => position,
        getCurrentPosition: async () => position,
        watchPosition: () => () => {},
        subscribe: () => () => {},
      }}
    >
      <JoinersInQueueProvider>
        <QuillmarPageProvider isActivePage={isActivePage} pageId="map">
          <TeamUpIcon onClick={() => {}} />
        </QuillmarPageProvider>
      </JoinersInQueueProvider>
    </CurrentLocationContext>
  )
  const { rerender } = renderWithBackend(draw(), backend)
  return {
    locate: () => rerender(draw(PLACE)),
    turnTo: (isActivePage: boolean) => rerender(draw(PLACE, isActivePage)),
    pass: (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms)),
    countQuestions: () => backend.control.getReceived(COUNT).length,
  }
}

const untilItReads = (text: string) =>
  waitFor(() => expect(screen.getByRole('button').textContent).toBe(text))

it('asks how many people are waiting once the place is known, then every minute, and never shows 0', async () => {
  const { locate, pass, countQuestions } = open(4, 0, 5)
  await pass(TimeMs.MINUTE)
  expect(countQuestions()).toBe(0)
  await untilItReads('Team Up')
  locate()
  await untilItReads('Team Up4')
  await pass(TimeMs.MINUTE)
  expect(countQuestions()).toBe(2)
  await untilItReads('Team Up4')
  await pass(TimeMs.MINUTE)
  await untilItReads('Team Up5')
})

it('does not ask while another page is in front, but soon after people come back', async () => {
  const { locate, turnTo, pass, countQuestions } = open(4, 5)
  locate()
  await untilItReads('Team Up4')
  turnTo(false)
  await pass(1.5 * TimeMs.MINUTE)
  expect(countQuestions()).toBe(1)
  turnTo(true)
  await pass(0.5 * TimeMs.MINUTE)
  await untilItReads('Team Up5')
})

it.each([
  [9999, 'Team Up9,999'],
  [12_345, 'Team Up12K'],
])('writes %i in a short form', async (count, text) => {
  open(count).locate()
  await untilItReads(text)
})
