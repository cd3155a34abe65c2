import { describe, expect, it } from 'vitest'
import { Downstream, Upstream } from './frames'

const toHex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex')
const fromHex = (hex: string) => new Uint8Array(Buffer.from(hex.replaceAll(' ', ''), 'hex'))

it.each<[string, Upstream, string]>([
  [
    'a request for a topic',
    { requestId: 1n, subscribe: { topics: [{ topicId: 't1', namespace: 'ns' }] } },
    '08 01 1a0a 0a08 0a027431 12026e73',
  ],
  ['a request for no topic', { requestId: 1n, subscribe: { topics: [] } }, '08 01 1a00'],
  [
    'the answer to a probe, with all that is set',
    { requestId: 1n, probe: { probeStartMs: 5n, gameContext: 'none', networkType: 0 } },
    '08 01 220a 0805 12046e6f6e65 1800',
  ],
  ['a request id of 32 bits', { requestId: 0xffff_ffffn }, '08 ffffffff0f'],
])('the client writes %s', (_, frame, hex) => {
  expect(toHex(Upstream.encode(frame))).toBe(hex.replaceAll(' ', ''))
})

it('names the field whose value does not fit', () => {
  const broken = { subscribe: { topics: [{ topicId: 't1' }] }, requestId: 'soon' } as never
  expect(() => Upstream.encode(broken)).toThrow('Upstream.requestId')
})

describe('the client reads', () => {
  it.each<[string, string, Downstream]>([
    ['a drain', '2200', { drain: {} }],
    ['nothing', '', {}],
    ['what it does not know as nothing', '32026869 3807 45 00000000', {}],
    ['a time with all 64 bits', '1a0a 08 ffffffffffffffff7f', { probe: { probeStartMs: 2n ** 63n - 1n } }],
    [
      'several actions in their order, of any method',
      '0a0b 0a02 1001 0a05 1007 1a0178',
      { downstream: { messages: [{ method: 1 }, { method: 7, payload: new Uint8Array([0x78]) }] } },
    ],
  ])('%s', (_, hex, frame) => {
    expect(Downstream.decode(fromHex(hex))).toEqual(frame)
  })

  it('a great many actions without keeping the page waiting', () => {
    const messages = Array.from({ length: 40_000 }, () => ({ method: 1 }))
    const bytes = Downstream.encode({ downstream: { messages } })
    const start = performance.now()
    expect(Downstream.decode(bytes).downstream?.messages).toHaveLength(40_000)
    expect(performance.now() - start).toBeLessThan(3000)
  })

  it.each([
    ['bytes that break off', '1a0a 0805'],
    ['a number where a message belongs', '1805'],
    ['bytes that are no frame', 'ff'],
  ])('no %s', (_, hex) => {
    expect(() => Downstream.decode(fromHex(hex))).toThrow()
  })
})
