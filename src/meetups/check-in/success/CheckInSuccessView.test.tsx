import { act, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { findText } from '@/core/i18n/findText'
import { useRouter } from '@/core/navigation/useRouter'
import { UIBreakpointProvider } from '@/ui/viewport/UIBreakpointProvider'
import { type EventRenderer, EventRendererContext } from '../../actions/EventRendererContext'
import { CheckInSuccessView } from './CheckInSuccessView'
import GameMapCheckInSuccessDialog from './GameMapCheckInSuccessDialog'

// The animation player fails outside a browser and logs that.
beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())
afterEach(() => void vi.useRealTimers())

const REWARD = { isPasscodeRewardEligible: true }
const CODE = { passcode: 'HARB-ADA-5187' }
const BY_AMBASSADOR = { badgeGrants: ['MARKED_CA_EVENT'] }

const APP = {}
const WEB = { isWeb: true }
const GAME_MAP = { isWeb: true, isMrlGameMap: true }

const openEventDetails = vi.fn()
const close = vi.fn()
let path = ''
const Address = () => {
  path = useRouter().location.pathname
  return null
}

async function checkIn(place: Partial<EventRenderer>, event: object, flags: FeatureFlag[], width = 390) {
  vi.stubGlobal('innerWidth', width)
  const renderer = { ...place, event: { id: 'walk', ...event }, openEventDetails } as unknown as EventRenderer
  render(
    <MemoryRouter initialEntries={[path || '/discover']}>
      <Address />
      <UIBreakpointProvider>
        <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
          <EventRendererContext value={renderer}>
            <CheckInSuccessView isOpen close={close} onDidDismiss={() => {}} />
          </EventRendererContext>
        </FeatureFlagContext>
      </UIBreakpointProvider>
    </MemoryRouter>,
  )
  await screen.findByRole('heading')
}

const {
  MRL_NON_TRANSACTIONAL_REWARDS: APP_REWARDS,
  DISCOVERY_MRL_NON_TRANSACTIONAL_REWARDS: WEB_REWARDS,
  WEBSTORE_CHECK_IN_BONUS,
  MRL_COMMUNITY_AMBASSADOR,
} = FeatureFlag

it.each([
  ['the app', APP, {}, [], 390, 'ENJOY_THE_MEETUP_EXCLAMATION DONE'],
  [
    'the app, with a code',
    APP,
    { ...REWARD, ...CODE },
    [WEB_REWARDS],
    390,
    'CHECK_IN_REWARD_DESCRIPTION ENJOY_THE_MEETUP_EXCLAMATION VIEW_PROMO_CODE',
  ],
  [
    'the app, with a reward in the game',
    APP,
    { ...REWARD, ...CODE },
    [APP_REWARDS],
    390,
    'RETURN_TO_THE_GAME_TO_SEE_YOUR_REWARD ENJOY_THE_MEETUP_EXCLAMATION GO_TO_GAME DONE',
  ],
  [
    'the app, at an ambassador’s meetup',
    APP,
    BY_AMBASSADOR,
    [WEBSTORE_CHECK_IN_BONUS, MRL_COMMUNITY_AMBASSADOR],
    390,
    'ENJOY_THE_MEETUP_EXCLAMATION CHECK_IN_BONUS_REWARD_POINTS DONE',
  ],
  ['the web site', WEB, {}, [], 1280, 'ENJOY_THE_MEETUP_EXCLAMATION'],
  [
    'the web site, with a code',
    WEB,
    CODE,
    [],
    1280,
    'CHECK_IN_REWARD_DESCRIPTION ENJOY_THE_MEETUP_EXCLAMATION VIEW_PROMO_CODE',
  ],
  [
    'the web site on a desktop, with a reward in the game',
    WEB,
    REWARD,
    [WEB_REWARDS],
    1280,
    'RETURN_TO_THE_GAME_TO_SEE_YOUR_REWARD ENJOY_THE_MEETUP_EXCLAMATION DONE',
  ],
  [
    'the web site on a tablet, with a reward in the game',
    WEB,
    REWARD,
    [WEB_REWARDS],
    1000,
    'RETURN_TO_THE_GAME_TO_SEE_YOUR_REWARD ENJOY_THE_MEETUP_EXCLAMATION GO_TO_GAME DONE',
  ],
])('%s says what comes next', async (_, place, event, flags, width, texts) => {
  await checkIn(place, event, flags, width)
  const keys = ['YOUVE_CHECKED_IN_EXCLAMATION', ...texts.split(' ')]
  const plain = (text: string) => text.replace(/<\/?BOLD>|\{\{amount}}/g, '')
  expect(screen.getByRole('dialog').textContent).toBe(keys.map((key) => plain(findText(key))).join(''))
})

it.each([
  ['/discover', '/discover/meetup/walk'],
  ['/discover/meetup/another', '/discover/meetup/another'],
])('the web site shows the code on the meetup’s page: from %s to %s', async (from, to) => {
  path = from
  await checkIn(WEB, CODE, [])
  await userEvent.click(screen.getByText('View promo code'))
  expect(path).toBe(to)
  expect(close).toHaveBeenCalled()
  expect(openEventDetails).toHaveBeenCalled()
})

it.each([
  ['a wide window', 1024, ''],
  ['a phone', 375, 'Open MorlettaBack'],
])('the game’s map shows the check-in on %s', async (_, width, buttons) => {
  await checkIn(GAME_MAP, CODE, [], width)
  expect(screen.getByRole('dialog').textContent).toBe(`You've checked in to the meetup!${buttons}`)
})

it('on the game’s map, confetti follows, and the message closes by itself', async () => {
  vi.useFakeTimers()
  const onClose = vi.fn()
  const view = (isDialogOpen: boolean) => (
    <GameMapCheckInSuccessDialog isDialogOpen={isDialogOpen} onClose={onClose} onDidDismiss={() => {}} />
  )
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))
  const countAnimations = () => screen.getByRole('dialog').querySelectorAll('[aria-hidden]').length

  const { rerender } = render(view(true))
  await pass(499)
  expect(countAnimations()).toBe(1)
  await pass(1)
  expect(countAnimations()).toBe(2)
  await pass(2499)
  expect(onClose).not.toHaveBeenCalled()
  await pass(1)
  expect(onClose).toHaveBeenCalledOnce()
  rerender(view(false))
  await pass(10_000)
  expect(onClose).toHaveBeenCalledOnce()
})
