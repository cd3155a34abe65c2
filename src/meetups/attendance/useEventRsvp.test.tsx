import { renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { expect, it } from 'vitest'
import { createUtmSource } from '@/core/analytics/createUtmSource'
import { UtmSourceContext } from '@/core/analytics/UtmSourceContext'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { startBackend } from '../../../testing/startBackend'
import { useEventRsvp } from './useEventRsvp'

it('tells which link has brought people to a meetup, but not who leaves', async () => {
  const { control } = startBackend()
  const utmSource = createUtmSource(() => {})
  utmSource.handleUtmParameters('?utm_source=mail&entryPoint=poster')
  const wrapper = ({ children }: PropsWithChildren) => (
    <GraphQLEnvironmentProvider>
      <UtmSourceContext value={utmSource}>{children}</UtmSourceContext>
    </GraphQLEnvironmentProvider>
  )
  const rsvp = renderHook(useEventRsvp, { wrapper }).result.current
  const event = { id: 'harbour-walk', name: 'Harbour walk', eventTime: '' }
  await rsvp.joinEvent(event, 'Group')
  await rsvp.checkInEvent(event.id, 'Group')
  await rsvp.leaveEvent(event.id, 'Group')

  const eventId = event.id
  const input = { eventId, entryPoint: 'poster', utmParams: { utmSource: 'mail' } }
  const getInput = (mutation: string) => control.getReceived(mutation)[0]!.variables.input
  expect(getInput('JoinEventMutation')).toEqual(input)
  expect(getInput('CheckInEventMutation')).toEqual(input)
  expect(getInput('LeaveEventMutation')).toEqual({ eventId, entryPoint: 'Group' })
})
