import { render, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { FeatureFlag } from '@/core/flags/FeatureFlag'
import { TimeMs } from '@/core/time/TimeMs'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import type { Platform } from '../../../backend/simulated/phone/Phone'
import type { EventRenderer } from '../actions/EventRendererContext'

const LINK: FeatureFlag = 'mrl_meetup_webstore_link'
const WEEKLY: FeatureFlag = 'one_webstore_toast_per_week'

beforeEach(() => vi.resetModules())
afterEach(() => window.simulatedPhone?.remove())

it.each<[boolean, string, Platform, string, string, FeatureFlag[], number?]>([
  [true, 'an American player', 'ios', 'US', 'MRL', [LINK]],
  [true, 'one who has just seen it', 'ios', 'US', 'MRL', [LINK], TimeMs.MINUTE],
  [false, 'one who may see it once a week', 'ios', 'US', 'MRL', [LINK, WEEKLY], TimeMs.WEEK - 1000],
  [true, 'one who saw it a week ago', 'ios', 'US', 'MRL', [LINK, WEEKLY], TimeMs.WEEK],
  [false, 'a player elsewhere', 'ios', 'CA', 'MRL', [LINK]],
  [false, 'somebody whose region is unknown', 'ios', '', 'MRL', [LINK]],
  [false, 'players of another game', 'ios', 'US', 'GRIMH', [LINK]],
  [false, 'Android', 'android', 'US', 'MRL', [LINK]],
  [false, 'people without the flag', 'ios', 'US', 'MRL', [WEEKLY]],
])(
  'a toast about the web store is shown (%s) to %s',
  async (isTold, _, platform, region, game, flags, shownAgo) => {
    installSimulatedPhone(window, platform, { region })
    const { WebStoreToast } = await import('./WebStoreToast')
    const { EventRendererContext } = await import('../actions/EventRendererContext')
    const { FeatureFlagContext } = await import('@/core/flags/FeatureFlagContext')
    const { ToastContext } = await import('@/ui/toasts/ToastContext')
    const { TimestampStore } = await import('./TimestampStore')
    const shownAt = shownAgo && Date.now() - shownAgo
    if (shownAt) TimestampStore.setLastWebstoreToastTimestamp(shownAt)

    const showMessageToast = vi.fn()
    const close = vi.fn()
    const onDidDismiss = vi.fn()
    render(
      <ToastContext value={{ showMessageToast } as never}>
        <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
          <EventRendererContext value={{ event: { id: 'walk', game } } as EventRenderer}>
            <WebStoreToast isOpen close={close} onDidDismiss={onDidDismiss} reason="JoinMeetupWithoutShare" />
          </EventRendererContext>
        </FeatureFlagContext>
      </ToastContext>,
    )
    await waitFor(() => expect(onDidDismiss).toHaveBeenCalled())
    // In the other order, the parent would keep it as an open dialog.
    expect(close).toHaveBeenCalledBefore(onDidDismiss)
    expect(showMessageToast).toHaveBeenCalledTimes(isTold ? 1 : 0)
    expect(TimestampStore.getLastWebstoreToastTimestamp() !== shownAt).toBe(isTold)
  },
)
