import { expect, it } from 'vitest'
import { scrubPIIFromException } from './scrubPIIFromException'

const scrub = (...messages: string[]) =>
  scrubPIIFromException({ exception: { values: messages.map((value) => ({ value })) } }).exception.values.map(
    ({ value }) => value,
  )

it('hides the e-mail addresses in the last message only', () => {
  expect(scrub('of ada@a.example', 'No ada.f+1@a-b.example or ADA@A.EXAMPLE, a@b, x@y@z.org')).toEqual([
    'of ada@a.example',
    'No ******* or *******, a@b, x@*******',
  ])
})

it('passes on an event without messages', () => {
  expect([scrubPIIFromException({}), scrub()]).toEqual([{}, []])
})

it('answers in linear time', () => {
  const start = performance.now()
  scrub('a'.repeat(100_000), 'a@'.repeat(50_000))
  expect(performance.now() - start).toBeLessThan(1000)
})
