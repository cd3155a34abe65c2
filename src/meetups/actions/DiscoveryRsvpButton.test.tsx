import { render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { tap } from '../../../testing/tap'
import { DiscoveryRsvpButton } from './DiscoveryRsvpButton'
import { type EventRenderer, EventRendererContext } from './EventRendererContext'

it('on the web site, people see a short form of their answer and how many are going, and can change it', async () => {
  const open = vi.fn()
  const event = {
    eventTime: Date.now() + TimeMs.DAY,
    eventEndTime: Date.now() + 2 * TimeMs.DAY,
    rsvpStatus: 'DECLINED',
    members: { totalCount: 1234 },
  }
  render(
    <EventRendererContext value={{ event, open } as unknown as EventRenderer}>
      <DiscoveryRsvpButton showWave />
    </EventRendererContext>,
  )
  expect(screen.getByText('1.2K')).toBeTruthy()
  await tap(/^Not going/)
  expect(open).toHaveBeenCalledWith('attending')
})
