import { graphql } from 'react-relay'
import {
  type CacheConfig,
  commitLocalUpdate,
  createOperationDescriptor,
  type Environment,
  getRequest,
  type RecordSourceSelectorProxy,
  type RequestParameters,
  type UploadableMap,
} from 'relay-runtime'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import {
  clearResponseCache,
  commitPush,
  createGraphQLEnvironment,
  endEnvironment,
} from './createGraphQLEnvironment'
import { fetchData } from './fetchData'
import { getFirstError } from './graphQLErrors'
import { verifyOnFailure } from './verifyOnFailure'

const fetch = vi.fn<(request: Request) => Promise<Response>>()

/** Sends an operation through the environment's network, as Relay does. */
const send = (
  environment: Environment,
  variables: object = {},
  cacheConfig: CacheConfig = {},
  { operationKind = 'query', uploadables }: { operationKind?: string; uploadables?: UploadableMap } = {},
) => {
  const operation = { name: 'park_Query', text: 'query park_Query { park }', operationKind }
  return environment
    .getNetwork()
    .execute(operation as RequestParameters, variables, cacheConfig, uploadables)
    .toPromise()
}
const mutate = (environment: Environment, metadata = {}) =>
  send(environment, {}, { metadata }, { operationKind: 'mutation' })

let environment: Environment

const confirmLost = () => verifyOnFailure(environment, Promise.reject(new Error('lost')), async () => true)

/** Makes the next response the outdated "Oak", which arrives when the returned function is called. */
const answerLate = () => {
  let answer = () => {}
  fetch.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answer = () => resolve(Response.json({ data: { park: 'Oak' } }))
      }),
  )
  return () => answer()
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  fetch.mockReset().mockImplementation(async () => Response.json({ data: { park: 'Elm' } }))
  vi.stubGlobal('fetch', fetch)
  environment = createGraphQLEnvironment('graphql')
})
afterEach(() => void vi.useRealTimers())

it('finds a conversation that a list has loaded, also after everything has become stale', () => {
  commitLocalUpdate(environment, (store) => {
    store.create('ada-bruno', 'Channel').setValue('ada-bruno', 'id')
    ;(store as RecordSourceSelectorProxy).invalidateStore()
  })
  const query = graphql`
    query createGraphQLEnvironmentTestChannel_Query($id: ID!) {
      channel(id: $id) {
        id
      }
    }
  `
  const check = (id: string) => environment.check(createOperationDescriptor(getRequest(query), { id })).status
  expect([check('ada-bruno'), check('ada-cleo')]).toEqual(['stale', 'missing'])
})

describe('the response cache', () => {
  it('answers the latest 250 queries for a minute, whatever the order of their variables', async () => {
    for (let page = 1; page <= 251; page++) await send(environment, { page, near: { lat: 1, lng: 2 } })
    expect(fetch).toHaveBeenCalledTimes(251)

    await send(environment, { page: 1, near: { lat: 1, lng: 2 } })
    expect(fetch).toHaveBeenCalledTimes(252)

    const storedAt = Date.now()
    vi.advanceTimersByTime(60_000)
    const response = await send(environment, { near: { lng: 2, lat: 1 }, page: 251 })
    expect(response).toEqual({ data: { park: 'Elm' }, extensions: { cacheTimestamp: storedAt } })
    expect(fetch).toHaveBeenCalledTimes(252)

    vi.advanceTimersByTime(1)
    await send(environment, { page: 251, near: { lat: 1, lng: 2 } })
    expect(fetch).toHaveBeenCalledTimes(253)
  })

  it('does not answer a forced query, but keeps its response', async () => {
    await send(environment)
    fetch.mockImplementation(async () => Response.json({ data: { park: 'Oak' }, errors: [{ message: 'x' }] }))
    await send(environment, {}, { force: true })
    expect(await send(environment)).toMatchObject({ data: { park: 'Oak' }, errors: [{ message: 'x' }] })
    expect(fetch).toHaveBeenCalledTimes(2)
  })

  it.each([
    ['a mutation', true, () => mutate(environment)],
    ['a mutation that spares it', false, () => mutate(environment, { disableMutationInvalidation: true })],
    ['a mutation of the public environment', false, () => mutate(createGraphQLEnvironment('public'))],
    [
      'a mutation without a response',
      false,
      () => {
        fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'))
        return mutate(environment).catch(() => {})
      },
    ],
    ['a mutation of which only the response was lost', true, () => confirmLost()],
    ['a push of what the query reads', true, async () => commitPush(environment, ['park'], () => {})],
    ['a push of something else', false, async () => commitPush(environment, ['gym'], () => {})],
    ['its clearing', true, async () => clearResponseCache(environment)],
  ])('after %s, is empty: %s', async (_, isEmptied, act) => {
    await send(environment)
    await act()
    fetch.mockClear()
    await send(environment)
    expect(fetch).toHaveBeenCalledTimes(isEmptied ? 1 : 0)
  })

  it('does not keep the response to a request from before it was cleared', async () => {
    const answer = answerLate()
    const early = send(environment)
    clearResponseCache(environment)
    expect(await send(environment)).toMatchObject({ data: { park: 'Elm' } })
    answer()
    expect(await early).toMatchObject({ data: { park: 'Oak' } })
    expect(await send(environment)).toMatchObject({ data: { park: 'Elm' } })
    expect(fetch).toHaveBeenCalledTimes(2)
  })

  it.each([
    ['without data', { data: null }, []],
    ['in which an error has left a field of the query empty', { data: { park: null } }, ['park', 'name']],
    ['in which an error has left a list of the query empty', { data: { badges: null } }, ['badges']],
  ])('does not keep a response %s', async (_, response, path) => {
    fetch.mockResolvedValueOnce(Response.json({ ...response, errors: [{ message: 'Busy', path }] }))
    await expect(send(environment)).rejects.toThrow('park_Query')
    expect(await send(environment)).toEqual({ data: { park: 'Elm' } })
  })

  it('keeps a response in which something else is missing', async () => {
    const errors = [{ message: 'Busy', path: ['trees', 0] }]
    fetch.mockResolvedValueOnce(Response.json({ data: { park: null, trees: [null, 'Oak'] }, errors }))
    const response = { data: { park: null, trees: ['Oak'] }, errors }
    expect(await send(environment)).toMatchObject(response)
    expect(await send(environment)).toMatchObject(response)
  })
})

it('sends each query separately, but uses a prefetched response once', async () => {
  await Promise.all([send(environment), send(environment)])
  expect(fetch).toHaveBeenCalledTimes(2)
  clearResponseCache(environment)
  const prefetch = () => send(environment, {}, { metadata: { isPrefetch: true } })
  await Promise.all([prefetch(), prefetch(), send(environment)])
  expect(fetch).toHaveBeenCalledTimes(3)
  clearResponseCache(environment)
  // A prefetched response that nobody has requested within a minute is dropped.
  await prefetch()
  vi.advanceTimersByTime(60_001)
  await send(environment)
  expect(fetch).toHaveBeenCalledTimes(5)
})

it('sends a shared query once for everybody who is waiting for it', async () => {
  const share = () => send(environment, {}, { metadata: { isShared: true } })
  await Promise.all([share(), share(), share()])
  expect(fetch).toHaveBeenCalledTimes(1)
  clearResponseCache(environment)
  await share()
  expect(fetch).toHaveBeenCalledTimes(2)
})

describe('a query that a change overtakes', () => {
  it.each([
    ['is sent once more', 'Elm', 3, () => mutate(environment)],
    ['is sent once more when only the answer to the change was lost', 'Elm', 2, () => confirmLost()],
    [
      'is not when no query reads what has changed',
      'Oak',
      2,
      () => mutate(environment, { disableMutationInvalidation: true }),
    ],
    [
      'is not in the name of the next person',
      'Oak',
      2,
      async () => {
        await mutate(environment)
        endEnvironment(environment)
      },
    ],
  ])('%s', async (_, park, sent, act) => {
    for (const settings of [{ force: true }, { metadata: { isPrefetch: true } }]) {
      fetch.mockClear()
      environment = createGraphQLEnvironment('graphql')
      const answer = answerLate()
      const early = send(environment, {}, settings)
      await vi.waitFor(() => expect(fetch).toHaveBeenCalled())
      await act()
      answer()
      expect(await early).toMatchObject({ data: { park } })
      expect(fetch).toHaveBeenCalledTimes(sent)
    }
  })

  it('is answered in the end, even if the person never stops writing', async () => {
    fetch.mockImplementation(async (request) => {
      if ((await request.clone().json()).variables.isQuery) await mutate(environment)
      return Response.json({ data: { park: 'Elm' } })
    })
    expect(await send(environment, { isQuery: true })).toMatchObject({ data: { park: 'Elm' } })
    expect(fetch).toHaveBeenCalledTimes(10)
  })
})

it('lets no answer undo what was pushed since the request, even if it is used again', async () => {
  const push = (count: number) =>
    commitPush(environment, ['unreadMentionsCount'], (store) => {
      store.getRoot().setValue(count, 'unreadMentionsCount')
    })
  fetch.mockImplementation(async () => {
    push(2)
    push(3)
    return Response.json({ data: { unreadMentionsCount: 1 } })
  })
  const query = graphql`
    query createGraphQLEnvironmentTest_Query {
      unreadMentionsCount
    }
  `
  for (const force of [true, false])
    expect(await fetchData(environment, query, {}, { force })).toEqual({ unreadMentionsCount: 3 })
  expect(fetch).toHaveBeenCalledTimes(1)
})

it('keeps the text of a chat message when somebody else’s has the same id', async () => {
  const messages = ['Hello', 'Buy my cakes'].map((content) => ({ message: { id: 'copied', content } }))
  const data = { pinnedMessagesInChannel: { messages } }
  fetch.mockImplementation(async () => Response.json({ data }))
  const query = graphql`
    query createGraphQLEnvironmentTestMessages_Query {
      pinnedMessagesInChannel(input: { channelId: "ada-bruno" }) {
        messages {
          message {
            id
            content
          }
        }
      }
    }
  `
  expect(await fetchData(environment, query, {})).toEqual(data)
})

describe('a failed operation', () => {
  const errors = [{ message: 'Busy', extensions: { display: true, code: 7 } }]

  it.each([
    [
      'a response without data',
      () => Response.json({ data: null, errors }),
      { source: { data: null, errors } },
      7,
    ],
    ['an HTTP error', () => Response.json({ errors }, { status: 400 }), { status: 400, data: { errors } }, 7],
    [
      'no response',
      () => Promise.reject(new TypeError('Failed to fetch')),
      { networkRecoveries: expect.any(Number) },
      undefined,
    ],
  ])('tells callers about %s', async (_, response, details, code) => {
    fetch.mockImplementation(async () => response())
    const failure = await send(environment, { token: 'secret' }).catch((error) => error)
    expect({ ...failure }).toEqual({ name: 'GraphQLFailure', ...details })
    expect(getFirstError(failure)?.extensions?.code).toBe(code)
  })

  it('without any body is reported once', async () => {
    fetch.mockImplementation(async () => new Response(''))
    await expect(send(environment)).rejects.toMatchObject({ isReported: true })
    expect(vi.mocked(console.error).mock.calls).toEqual([
      [new Error('Error: Empty response from GQL for query: park_Query')],
    ])
  })

  it('is passed on silently if it was cancelled', async () => {
    fetch.mockImplementation(({ signal }) => Promise.reject(signal.reason))
    const httpOptions = { signal: AbortSignal.abort() }
    await expect(send(environment, {}, { metadata: { httpOptions } })).rejects.toMatchObject({
      name: 'AbortError',
    })
    expect(console.error).not.toHaveBeenCalled()
  })
})

describe('an operation', () => {
  it.each([
    ['graphql', '/graphql'],
    ['public', '/public/graphql'],
  ] as const)('of the environment "%s" goes to %s as JSON', async (endpoint, path) => {
    await send(createGraphQLEnvironment(endpoint), { a: 1 })
    const request = fetch.mock.lastCall![0]
    expect(new URL(request.url).pathname).toBe(path)
    expect(await request.text()).toBe('{"query":"query park_Query { park }","variables":{"a":1}}')
  })

  it('with files goes as a form', async () => {
    const photo = new File(['pixels'], 'photo.png')
    await send(environment, { input: { photo: null } }, {}, { uploadables: { 'input.photo': photo } })
    const form = [...(await fetch.mock.lastCall![0].formData())]
    expect(form.slice(0, 2)).toEqual([
      ['operations', '{"query":"query park_Query { park }","variables":{"input":{"photo":null}}}'],
      ['map', '{"input.photo":["variables.input.photo"]}'],
    ])
    expect(form[2]![0]).toBe('input.photo')
    expect(await (form[2]![1] as File).text()).toBe('pixels')
  })

  it('with files fails where there are no forms', async () => {
    vi.stubGlobal('FormData', undefined)
    await expect(send(environment, {}, {}, { uploadables: { a: new File([], 'a') } })).rejects.toThrow(
      'Uploading files without `FormData` not supported.',
    )
  })
})
