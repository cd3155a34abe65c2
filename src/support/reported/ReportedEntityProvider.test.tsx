import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { lastPerson } from '@/core/session/lastPerson'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { TimeMs } from '@/core/time/TimeMs'
import { type ReportedEntities, useReportedEntities } from './ReportedEntityContext'
import { ReportedEntityProvider } from './ReportedEntityProvider'

const NAME = 'ReportedEntityStore'
const stored = () => JSON.parse(localStorage.getItem(NAME)!)

beforeEach(() => {
  vi.useFakeTimers({ now: 100 * TimeMs.DAY })
  lastPerson.remember('ada')
})
afterEach(() => void vi.useRealTimers())

let entities: ReportedEntities
const Reader = () => {
  entities = useReportedEntities()
  return null
}

it('remembers for 30 days what was reported, and forgets the rest with the next change', () => {
  render(<Reader />, { wrapper: ReportedEntityProvider })
  act(() => entities.addReportedEntity('event', '7'))
  act(() => entities.addReportedEntity('message', 'm'))
  expect(stored()).toEqual({ 'ada event:7': Date.now(), 'ada m': Date.now() })
  expect([entities.isEntityReported('event', '7'), entities.isEntityReported('comment', '7')]).toEqual([
    true,
    false,
  ])

  vi.advanceTimersByTime(30 * TimeMs.DAY + 1)
  expect(entities.isEntityReported('event', '7')).toBe(true)
  act(() => entities.addReportedEntity('comment', 'c'))
  expect(stored()).toEqual({ 'ada comment:c': Date.now() })
  act(() => entities.removeReportedEntity('comment', 'c'))
  expect(stored()).toEqual({})
  expect(entities.isEntityReported('event', '7')).toBe(false)
})

it('hides from the next person on the device what was reported, even by an earlier version', () => {
  new BaseStorage<Record<string, number>>(NAME).set('event:7', Date.now())
  const { unmount } = render(<Reader />, { wrapper: ReportedEntityProvider })
  act(() => entities.addReportedEntity('message', 'from-bruno'))
  unmount()
  const isReportedBy = (person: string) => {
    lastPerson.remember(person)
    render(<Reader />, { wrapper: ReportedEntityProvider })
    return [entities.isEntityReported('message', 'from-bruno'), entities.isEntityReported('event', '7')]
  }
  expect(isReportedBy('bruno')).toEqual([false, false])
  expect(isReportedBy('ada')).toEqual([true, true])
})
