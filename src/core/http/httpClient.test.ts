import { Preferences } from '@capacitor/preferences'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { deviceClock } from '../time/hearBackendTime'
import { ApiEndpoints } from './ApiEndpoints'
import { HttpError } from './HttpError'
import { AUTHORIZATION_HEADER, CSRF_HEADER } from './headers'
import { httpClient, httpGet, httpPost } from './httpClient'

const fetch = vi.fn<(request: Request) => Promise<Response>>()
const lastRequest = () => fetch.mock.lastCall![0]

const storeTokens = async (sessionToken: string, csrfToken = '') => {
  await Preferences.set({ key: 'sessionToken', value: sessionToken })
  await Preferences.set({ key: 'csrfToken', value: csrfToken })
}
const readStored = async (key: string) => (await Preferences.get({ key })).value

beforeEach(() => {
  fetch.mockReset().mockImplementation(async () => Response.json({ isFine: true }))
  vi.stubGlobal('fetch', fetch)
})

describe('a request', () => {
  it.each([
    ['a', 'c', 'Bearer a', 'c'],
    ['a', '\0', 'Bearer a', null],
    ['a', '', 'Bearer a', null],
    ['', '', 'mine', null],
  ])('with the stored tokens %j and %j sends them', async (sessionToken, csrfToken, authorization, csrf) => {
    await storeTokens(sessionToken, csrfToken)
    await httpGet('/x', { [AUTHORIZATION_HEADER]: 'mine' })
    expect(lastRequest().headers.get(AUTHORIZATION_HEADER)).toBe(authorization)
    expect(lastRequest().headers.get(CSRF_HEADER)).toBe(csrf)
  })

  it('to another host carries no tokens and passes no step', async () => {
    await storeTokens('a', 'c')
    const step = vi.fn()
    const removeStep = httpClient.addRequestStep(step)
    await httpGet('https://elsewhere.example/x')
    removeStep()
    expect([...lastRequest().headers]).toEqual([])
    expect(step).not.toHaveBeenCalled()
  })

  it('passes the steps in the order they were added, until they are removed', async () => {
    const passed: string[] = []
    const removeSteps = [
      httpClient.addRequestStep(async () => void passed.push('first')),
      httpClient.addRequestStep(() => void passed.push('second')),
    ]
    await httpGet('/x')
    for (const removeStep of removeSteps) removeStep()
    await httpGet('/x')
    expect(passed).toEqual(['first', 'second'])
  })

  it('skips a step that was removed while it waited for an earlier one', async () => {
    const step = vi.fn()
    const removeFirst = httpClient.addRequestStep(async () => removeSecond())
    const removeSecond = httpClient.addRequestStep(step)
    await httpGet('/x')
    removeFirst()
    expect(step).not.toHaveBeenCalled()
  })

  it('takes its headers from the options unless it has its own', async () => {
    const options = { headers: { 'X-Option': '1' } }
    await httpGet('/x', {}, options)
    expect(lastRequest().headers.get('X-Option')).toBe('1')
    await httpGet('/x', { 'X-Own': '2' }, options)
    expect(lastRequest().headers.get('X-Option')).toBeNull()
    expect(lastRequest().headers.get('X-Own')).toBe('2')
  })

  it('sends an object as JSON and a form as multipart', async () => {
    await httpPost(ApiEndpoints.get('graphql'), { a: 1 })
    expect(lastRequest().url).toBe(`${window.location.origin}/graphql`)
    expect(lastRequest().headers.get('Content-Type')).toBe('application/json')
    expect(await lastRequest().json()).toEqual({ a: 1 })
    await httpPost('/x', new FormData())
    expect(lastRequest().headers.get('Content-Type')).toMatch(/^multipart\/form-data; boundary=/)
  })

  it('outlives the page, unless it is so long that browsers would refuse that', async () => {
    const kept: unknown[] = []
    // The test window's `Request` does not keep the option `keepalive`.
    class ListedRequest extends Request {
      constructor(input: RequestInfo | URL, init?: RequestInit) {
        super(input, init)
        kept.push(init?.keepalive)
      }
    }
    vi.stubGlobal('Request', ListedRequest)
    for (const length of [10_000, 65_536]) {
      await httpPost('/x', { text: 'x'.repeat(length) }, {}, { keepalive: true })
    }
    expect(kept).toEqual([true, false])
  })

  it('carries no tokens in a browser without storage', async () => {
    await storeTokens('a', 'c')
    vi.stubGlobal('localStorage', undefined)
    await httpGet('/x')
    expect([...lastRequest().headers]).toEqual([])
  })

  it('can be cancelled', async () => {
    fetch.mockImplementation(
      ({ signal }) =>
        new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
    )
    const controller = new AbortController()
    const response = httpGet('/x', {}, { signal: controller.signal })
    await vi.waitFor(() => expect(fetch).toHaveBeenCalled())
    controller.abort()
    await expect(response).rejects.toMatchObject({ name: 'AbortError' })
  })
})

describe('a response', () => {
  it('that takes longer than 30 seconds is a failure, not a cancelled request', async () => {
    vi.useFakeTimers()
    fetch.mockReturnValue(new Promise(() => {}))
    const outcome = expect(httpGet('/x')).rejects.toThrow('/x has not answered in time')
    await vi.advanceTimersByTimeAsync(30_000)
    await outcome
    vi.useRealTimers()
    expect(lastRequest().signal.aborted).toBe(true)
  })

  it.each([
    // While it sleeps, the timers stand still.
    ['soon after the phone has slept for longer', 60_000, 3000],
    ['in time although the phone’s clock is set back', -3_600_000, 30_000],
  ])('that never arrives fails %s', async (_, clockChangeMs, failsAfterMs) => {
    vi.useFakeTimers()
    fetch.mockReturnValue(new Promise(() => {}))
    const outcome = expect(httpGet('/x')).rejects.toThrow('/x has not answered in time')
    vi.setSystemTime(Date.now() + clockChangeMs)
    document.dispatchEvent(new Event('visibilitychange'))
    await vi.advanceTimersByTimeAsync(failsAfterMs)
    await outcome
    vi.useRealTimers()
  })

  it('that is cut off by leaving the page is not a failure, unless the page stays', async () => {
    vi.useFakeTimers()
    fetch.mockRejectedValue(new TypeError('Load failed'))
    window.dispatchEvent(new Event('beforeunload'))
    const fail = vi.fn()
    httpGet('/x').catch(fail)
    await vi.advanceTimersByTimeAsync(4900)
    expect(fail).not.toHaveBeenCalled()
    await vi.advanceTimersByTimeAsync(100)
    vi.useRealTimers()
    expect(fail).toHaveBeenCalled()
  })

  it.each([
    ['{"a":1}', { a: 1 }],
    ['plain text', 'plain text'],
    ['', ''],
  ])('of %j is %j', async (body, parsed) => {
    fetch.mockResolvedValue(new Response(body))
    expect(await httpGet('/x')).toEqual(parsed)
  })

  it.each([
    [200, false],
    [403, false],
    [413, true],
  ])('that is a web page with %i comes from the backend: %s', async (status, isFromBackend) => {
    await storeTokens('a')
    const headers = { Date: 'Thu, 01 Jan 1970 00:00:00 GMT' }
    fetch.mockResolvedValue(new Response('\n<!DOCTYPE html><title>Free Wi-Fi</title>', { status, headers }))
    const failure = await httpPost('/x', {}).catch((it) => it)
    expect(failure instanceof HttpError).toBe(isFromBackend)
    expect(failure).toBeInstanceOf(Error)
    expect(await readStored('sessionToken')).toBe('a')
    expect(deviceClock.aheadMs > 0).toBe(isFromBackend)
    deviceClock.aheadMs = 0
  })

  it('with an error status fails with status, path and response, and nothing of the request', async () => {
    await storeTokens('secret-session', 'secret-csrf')
    fetch.mockResolvedValue(Response.json({ errors: [] }, { status: 500 }))
    const failure: HttpError = await httpGet<never>('/auth/refresh_token?t=secret-session').catch((it) => it)
    expect(failure.path).toBe('/auth/refresh_token')
    expect(failure.response).toMatchObject({ status: 500, data: { errors: [] } })
    expect(JSON.stringify(failure) + failure.stack).not.toContain('secret')
  })
})

describe('a refusal with 401', () => {
  const refuse = (status = 401) => fetch.mockResolvedValue(Response.json({}, { status }))

  it('removes the tokens that the request carried, then fails the request', async () => {
    await storeTokens('a', 'c')
    localStorage.setItem('sessionToken', 'an old copy')
    refuse()
    const heard: unknown[] = []
    const removeStep = httpClient.addFailureStep(async ({ response }) => {
      heard.push(response.status, await readStored('sessionToken'))
    })
    await expect(httpGet('/x')).rejects.toThrow('/x answered 401')
    removeStep()
    expect(heard).toEqual([401, null])
    expect(localStorage).toHaveLength(0)
  })

  it('that comes after another person has signed in leaves their tokens', async () => {
    await storeTokens('a', 'c')
    fetch.mockImplementation(async () => {
      await storeTokens('b', 'd')
      return new Response('', { status: 401 })
    })
    await expect(httpGet('/x')).rejects.toThrow(HttpError)
    expect([await readStored('sessionToken'), await readStored('csrfToken')]).toEqual(['b', 'd'])
  })

  it('of another account’s sign-in leaves the tokens of the current one', async () => {
    await storeTokens('a')
    refuse()
    await expect(httpPost('/auth/shared_login/validate', {})).rejects.toThrow(HttpError)
    expect(await readStored('sessionToken')).toBe('a')
  })

  it.each(['/auth/refresh_token', '/embed/token_signin'])(
    'of a renewal by %s removes the tokens that were to be renewed',
    async (path) => {
      await storeTokens('a')
      refuse()
      await expect(httpGet(`${path}?t=a`)).rejects.toThrow(HttpError)
      expect(await readStored('sessionToken')).toBeNull()
    },
  )

  it('is the only HTTP error that removes the tokens', async () => {
    await storeTokens('a')
    refuse(403)
    await expect(httpGet('/x')).rejects.toThrow(HttpError)
    expect(await readStored('sessionToken')).toBe('a')
  })
})
