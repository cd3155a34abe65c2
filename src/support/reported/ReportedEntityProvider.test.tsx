import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { type ReportedEntities, useReportedEntities } from './ReportedEntityContext'
import { ReportedEntityProvider } from './ReportedEntityProvider'

const NAME = 'ReportedEntityStore'
const stored = () => JSON.parse(localStorage.getItem(NAME)!)

beforeEach(() => void vi.useFakeTimers({ now: 100 * TimeMs.DAY }))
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
  expect(stored()).toEqual({ 'event:7': Date.now(), m: Date.now() })
  expect([entities.isEntityReported('event', '7'), entities.isEntityReported('comment', '7')]).toEqual([
    true,
    false,
  ])

  vi.advanceTimersByTime(30 * TimeMs.DAY + 1)
  expect(entities.isEntityReported('event', '7')).toBe(true)
  act(() => entities.addReportedEntity('comment', 'c'))
  expect(stored()).toEqual({ 'comment:c': Date.now() })
  act(() => entities.removeReportedEntity('comment', 'c'))
  expect(stored()).toEqual({})
  expect(entities.isEntityReported('event', '7')).toBe(false)
})
