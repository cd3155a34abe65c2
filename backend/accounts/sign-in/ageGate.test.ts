// @vitest-environment node
import { expect, it, vi } from 'vitest'
import { createBackend } from '../../createBackend'

it.each([
  ['2012-06-15', 200, { status: 'SUCCESS', ageLevel: 'ADULT' }],
  ['2012-06-16', 200, { status: 'SUCCESS', ageLevel: 'MINOR' }],
  ['2011-02-31', 400, { errors: expect.anything() }],
  ['', 400, { errors: expect.anything() }],
])('somebody born on "%s" gets the answer %i on 15 June 2025', async (date, status, answer) => {
  vi.useFakeTimers({ now: new Date(2025, 5, 15, 9), toFake: ['Date'] })
  const [year, month, day] = date.split('-').map(Number)
  const body = JSON.stringify({ date_of_birth: { year, month, day } })
  const response = await createBackend().fetch(
    new Request('http://localhost/agelevel', { method: 'POST', body }),
  )
  vi.useRealTimers()
  expect([response!.status, await response!.json()]).toEqual([status, answer])
})
