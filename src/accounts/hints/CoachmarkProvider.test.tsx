import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { InteractionHistoryKey } from '../interactions/InteractionHistoryKey'
import { UserInteractionContext } from '../interactions/UserInteractionContext'
import { CoachmarkIntentContext } from './CoachmarkIntentContext'
import { CoachmarkProvider } from './CoachmarkProvider'
import { useIntentAwareCoachmark } from './useIntentAwareCoachmark'

const onRender = vi.fn()

function Hint({ name }: { name: 'TOUR' | 'MAIL' }) {
  onRender(name)
  const { isActive, markCoachmarkComplete } = useIntentAwareCoachmark(
    name === 'TOUR'
      ? {
          flows: ['ONBOARDING_ACTIVITY_CENTER_FLOW'],
          coachmarkName: InteractionHistoryKey.ONBOARDING_ACTIVITY_CENTER,
        }
      : { flows: ['EMAIL_NOTIFICATIONS_FLOW'], coachmarkName: InteractionHistoryKey.EMAIL_NOTIFICATIONS },
  )
  return (
    isActive && (
      <button type="button" onClick={markCoachmarkComplete}>
        {name}
      </button>
    )
  )
}

const settle = () => act(() => vi.advanceTimersByTime(1500))
const getShown = () => screen.queryAllByRole('button').map(({ textContent }) => textContent)

function start(hasIntent: boolean) {
  const markInteraction = vi.fn(async () => {})
  const ui = (hasCoachmarkBlockingIntent: boolean) => (
    <UserInteractionContext value={{ interactionHistory: {}, hasSeen: () => false, markInteraction }}>
      <CoachmarkProvider>
        <CoachmarkIntentContext value={{ hasCoachmarkBlockingIntent } as never}>
          <Hint name="MAIL" />
          <Hint name="TOUR" />
        </CoachmarkIntentContext>
      </CoachmarkProvider>
    </UserInteractionContext>
  )
  const { rerender, unmount } = render(ui(hasIntent))
  return { markInteraction, unmount, setIntent: (hasIntent: boolean) => rerender(ui(hasIntent)) }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('shows one hint at a time, without re-rendering the others', async () => {
  const { markInteraction } = start(false)
  onRender.mockClear()
  settle()
  expect(getShown()).toEqual(['TOUR'])
  expect(onRender.mock.calls).toEqual([['TOUR']])

  await act(async () => screen.getByText('TOUR').click())
  expect(getShown()).toEqual(['MAIL'])
  expect(markInteraction).toHaveBeenCalledExactlyOnceWith('onboarding_activity_center')
})

it('shows no hint if the app was opened for something else, and hides one that was already showing', () => {
  const { setIntent, unmount } = start(true)
  settle()
  expect(getShown()).toEqual([])
  setIntent(false)
  settle()
  expect(getShown()).toEqual(['TOUR'])
  setIntent(true)
  settle()
  expect(getShown()).toEqual([])
  setIntent(false)
  unmount()
  expect(vi.getTimerCount()).toBe(0)
})
