import { commitLocalUpdate } from 'relay-runtime'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../../testing/startBackend'
import { hasAnswered } from './hasAnswered'
import { MarkMeetupsSeenMutation } from './MarkMeetupsSeenMutation'
import { markMeetupSeen } from './markMeetupSeen'

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }))
afterEach(() => vi.useRealTimers())

it('reports everything that was seen once there is a pause, separately for each session', async () => {
  const { control } = startBackend()
  const [environment, next] = [createGraphQLEnvironment('graphql'), createGraphQLEnvironment('graphql')]
  const getSent = () => control.getReceived('MarkMeetupsSeenMutation').map(({ variables }) => variables.input)
  commitLocalUpdate(environment, (store) => store.create('harbour-walk', 'Event').setValue(false, 'seen'))
  for (const id of ['harbour-walk', 'raid-evening', 'harbour-walk']) {
    markMeetupSeen(environment, id)
    vi.advanceTimersByTime(150)
  }
  markMeetupSeen(next, 'sunday-picnic')
  vi.advanceTimersByTime(50)
  await vi.waitFor(() => expect(getSent()).toEqual([{ meetupIds: ['harbour-walk', 'raid-evening'] }]))
  const getRecord = () => environment.getStore().getSource().get('harbour-walk')
  await vi.waitFor(() => expect(getRecord()).toMatchObject({ seen: true }))

  vi.advanceTimersByTime(150)
  await vi.waitFor(() => expect(getSent().slice(1)).toEqual([{ meetupIds: ['sunday-picnic'] }]))
})

it('does not make a page that is loading load again', async () => {
  const { control } = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const answer = control.hold('hasAnswered_Query')
  const page = hasAnswered(environment, 'harbour-walk', Boolean)
  await vi.waitFor(() => expect(control.getReceived('hasAnswered_Query')).toHaveLength(1))
  await MarkMeetupsSeenMutation.commit(environment, { meetupIds: ['harbour-walk'] })
  answer()
  await page
  expect(control.getReceived('hasAnswered_Query')).toHaveLength(1)
  expect(environment.getStore().getSource().get('harbour-walk')).toMatchObject({ seen: true })
})
