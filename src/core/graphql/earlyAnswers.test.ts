import type { CacheConfig, ConcreteRequest } from 'relay-runtime'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getWebSessionKey } from '../session/webSession'
import { createGraphQLEnvironment } from './createGraphQLEnvironment'
import { fetchEarly } from './earlyAnswers'

const PARK = { name: 'park_Query', text: 'query park_Query { park }', operationKind: 'query' }
const RENAME = {
  name: 'rename_Mutation',
  text: 'mutation rename_Mutation { name }',
  operationKind: 'mutation',
}
const NEAR = { near: { lat: 1, lng: 2 } }

const fetch = vi.fn<typeof globalThis.fetch>()
let environment = createGraphQLEnvironment('graphql')

const send = (operation: object, variables: object, cacheConfig: CacheConfig = {}) =>
  environment
    .getNetwork()
    .execute(operation as never, variables, cacheConfig)
    .toPromise()

const signIn = (token: string) => localStorage.setItem(getWebSessionKey('sessionToken'), token)

beforeEach(() => {
  vi.useFakeTimers()
  signIn('of ada')
  fetch.mockReset().mockImplementation(async () => Response.json({ data: { park: 'Elm' } }))
  vi.stubGlobal('fetch', fetch)
  environment = createGraphQLEnvironment('graphql')
})
afterEach(() => void vi.useRealTimers())

const OAK = async () => Response.json({ data: { park: 'Oak' } })
const askForOak = (answer: () => Promise<Response> = OAK) => {
  fetch.mockImplementationOnce(answer)
  void fetchEarly({ params: PARK } as unknown as ConcreteRequest, NEAR)
}

it('gives an early answer to the first caller who asks the same, even past the response cache', async () => {
  askForOak()
  expect(await send(PARK, NEAR, { force: true })).toMatchObject({ data: { park: 'Oak' } })
  expect(fetch).toHaveBeenCalledOnce()
  expect(await send(PARK, NEAR, { force: true })).toMatchObject({ data: { park: 'Elm' } })
})

it.each<[string, () => unknown, (() => Promise<Response>)?]>([
  ['for somebody else', () => signIn('of bruno')],
  ['from before a mutation', () => send(RENAME, {})],
  ['that is a minute old', () => vi.advanceTimersByTime(60_000)],
  ['that has failed', () => {}, async () => Response.json({}, { status: 500 })],
  [
    'with an error',
    () => {},
    async () => Response.json({ data: { park: null }, errors: [{ message: 'Busy' }] }),
  ],
  ['that never comes', () => {}, () => new Promise(() => {})],
  ['that is lost', () => {}, () => Promise.reject(new TypeError('Failed to fetch'))],
])('does not use an early answer %s', async (_, act, answer) => {
  askForOak(answer)
  await act()
  const response = send(PARK, NEAR)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await response).toMatchObject({ data: { park: 'Elm' } })
})

it('does not use an early answer to a different question', async () => {
  askForOak()
  expect(await send(PARK, { near: { lat: 1, lng: 3 } })).toMatchObject({ data: { park: 'Elm' } })
})

it('on a page without a session, requests and uses an early answer in nobody’s name, and at once', async () => {
  environment = createGraphQLEnvironment('public')
  fetch.mockImplementationOnce(OAK)
  await fetchEarly({ params: PARK } as unknown as ConcreteRequest, NEAR, 'public')
  const [address, options] = fetch.mock.calls[0]!
  expect(String(address)).toMatch(/\/public\/graphql$/)
  expect(JSON.stringify([...(options!.headers as Headers)])).not.toContain('of ada')

  const use = vi.fn()
  environment
    .getNetwork()
    .execute(PARK as never, NEAR, {})
    .subscribe({ next: use })
  expect(use).toHaveBeenCalledWith({ data: { park: 'Oak' } })
  expect(fetch).toHaveBeenCalledOnce()
})
