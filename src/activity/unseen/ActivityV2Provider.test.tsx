import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type ActivityV2, useActivityV2, useUnseenActivity } from './ActivityV2Context'
import { ActivityV2Provider } from './ActivityV2Provider'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const readStored = (userId: string) =>
  JSON.parse(localStorage.getItem(`ActivityV2Store:${userId}`)!).activityStatus

const draws: string[] = []
const Channel = ({ id }: { id: string }) => {
  const hasUnseen = useUnseenActivity((activity) => activity.entityHasUnseen(id))
  draws.push(id)
  return <p>{hasUnseen ? `${id} is new` : id}</p>
}

let activity: ActivityV2
const Reader = () => {
  activity = useActivityV2()
  return null
}

function open(userId: string) {
  const page = render(
    <ActivityV2Provider userId={userId}>
      <Reader />
      <Channel id="north" />
      <Channel id="south" />
    </ActivityV2Provider>,
  )
  return { activity, ...page }
}

it('knows what somebody has not seen yet', () => {
  const { activity } = open('reader')
  const seen = (lastEventSeenMs: number) => activity.entityHasUnseen('a', { lastEventSeenMs })
  expect([activity.entityHasUnseen('a'), seen(50)]).toEqual([false, false])
  activity.updateEntityNewestEvent('a', 90)
  activity.updateEntityNewestEvent('a', 100)
  activity.updateEntityNewestEvent('a', 100)
  expect([activity.entityHasUnseen('a'), seen(50), seen(100)]).toEqual([true, true, false])
  expect(activity.getEntityUnseenActivityCount('a')).toBe(2)

  activity.updateEntityLastSeen('a', 95)
  activity.updateEntityNewestEvent('a', 110)
  activity.updateEntityLastSeen('a', 95)
  activity.updateEntityLastSeen('a', 60)
  expect(activity.getActivityStateForEntity('a')).toEqual({
    lastEventHeardMs: 110,
    lastEventSeenMs: 95,
    eventsHeardCount: 1,
  })
  // When the newest message is deleted, an older time replaces its own, and nothing is unseen any more.
  activity.updateEntityStatusBatched({ a: { lastEventHeardMs: 80 }, b: { lastEventHeardMs: 7 } })
  expect([activity.entityHasUnseen('a'), activity.entityHasUnseen('b')]).toEqual([false, true])
  expect(activity.getEntityUnseenActivityCount('a')).toBe(1)
})

it('counts the open views of a channel', () => {
  const { activity } = open('viewer')
  activity.reduceEntityActivityCounter('a')
  activity.increaseEntityActivityCounter('a')
  activity.increaseEntityActivityCounter('a')
  activity.reduceEntityActivityCounter('a')
  expect(activity.entityIsVisiblyActive('a')).toBe(true)
  activity.reduceEntityActivityCounter('a')
  expect(activity.entityIsVisiblyActive('a')).toBe(false)
})

it('re-renders only the channel that has changed, and stores changes once a second at most', () => {
  const { activity } = open('busy')
  draws.length = 0
  act(() => {
    for (let time = 1; time <= 10; time++) activity.updateEntityNewestEvent('north', time)
  })
  expect(screen.getByText('north is new')).toBeTruthy()
  act(() => void vi.advanceTimersByTime(999))
  expect(readStored('busy').north.eventsHeardCount).toBe(1)
  act(() => void vi.advanceTimersByTime(1))
  expect(readStored('busy').north).toEqual({ lastEventHeardMs: 10, eventsHeardCount: 10 })
  expect(draws).toEqual(['north'])
})

it('stores what each person has seen separately, including the changes right before they leave', () => {
  const amira = open('amira')
  amira.activity.updateEntityStatus('north', { lastEventHeardMs: 5 })
  amira.activity.updateEntityLastSeen('north', 9)
  amira.unmount()
  const bruno = open('bruno')
  expect(bruno.activity.getActivityStateForEntity('north')).toBeUndefined()
  bruno.unmount()
  expect([readStored('amira'), readStored('bruno')]).toEqual([
    { north: { lastEventHeardMs: 5, lastEventSeenMs: 9, eventsHeardCount: 0 } },
    {},
  ])
  expect(open('amira').activity.getActivityStateForEntity('north')?.lastEventSeenMs).toBe(9)
})
