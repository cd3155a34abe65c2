import { render, screen } from '@testing-library/react'
import { afterAll, expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { PushNotificationContext } from '@/notifications/push/PushNotificationContext'
import { type TeamUpFlow, TeamUpFlowContext } from '../TeamUpFlowContext'
import { TeamUpQueueScreen } from './TeamUpQueueScreen'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

it.each([true, false])('promises to notify people only if it can (%s)', (hasNotificationPermission) => {
  // The radar reports that it can't play without a worker.
  vi.spyOn(console, 'error').mockReturnValue()
  render(
    <PushNotificationContext value={{ hasNotificationPermission }}>
      <AnalyticsContext value={{ trackClientTeamUpAction: async () => {} } as never}>
        <TeamUpFlowContext value={{ status: {} } as TeamUpFlow}>
          <TeamUpQueueScreen step={2} header="Finding a raid group" subtitle="" isLong />
        </TeamUpFlowContext>
      </AnalyticsContext>
    </PushNotificationContext>,
  )
  expect(screen.queryAllByText(/We’ll notify you/)).toHaveLength(Number(hasNotificationPermission))
})
