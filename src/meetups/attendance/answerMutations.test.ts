import { expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../../testing/startBackend'
import { JoinEventMutation } from './JoinEventMutation'
import { LeaveEventMutation } from './LeaveEventMutation'

it('keeps the last answer to a meetup, even if the one before takes longer to arrive', async () => {
  const { control, data } = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const input = { eventId: 'sunday-picnic', entryPoint: '' }
  const release = control.hold('LeaveEventMutation')
  const left = LeaveEventMutation.commit(environment, input)
  const joined = JoinEventMutation.commit(environment, input)
  await vi.waitFor(() => expect(control.getReceived('LeaveEventMutation')).toHaveLength(1))
  setTimeout(release, 100)
  await Promise.all([left, joined])
  expect(data.meetups.known.get('sunday-picnic')!.answers.get('ada')).toBe('ACCEPTED')
})
