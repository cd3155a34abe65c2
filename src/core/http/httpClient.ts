import { clamp } from 'es-toolkit'
import { AppConfig } from '../config/AppConfig'
import { hearBackendTime } from '../time/hearBackendTime'
import { TimeMs } from '../time/TimeMs'
import { HttpError } from './HttpError'
import { readAnswer } from './readAnswer'
import { addSessionTokens, forgetRefusedSession } from './sessionTokens'
import { whileLeaving } from './whileLeaving'

const RESPONSE_TIMEOUT_MS = 30 * TimeMs.SECOND
const UPLOAD_TIMEOUT_MS = 10 * TimeMs.MINUTE
/** How long a request still has when the phone wakes up: an earlier response may be there, but not read yet. */
const LATE_ANSWER_MS = 3 * TimeMs.SECOND

/** Browsers refuse to send more than 64 KiB with `keepalive`. A character takes up to 3 bytes. */
const MAX_KEEPALIVE_LENGTH = 20_000

type RequestStep = (request: Request) => void | Promise<void>
type FailureStep = (failure: HttpError, request: Request) => void | Promise<void>

export type HttpOptions = Pick<RequestInit, 'headers' | 'keepalive' | 'signal'>

const requestSteps = new Set<RequestStep>([addSessionTokens])
const failureSteps = new Set<FailureStep>([forgetRefusedSession])

const addTo =
  <Step>(steps: Set<Step>) =>
  (step: Step) => {
    steps.add(step)
    return () => {
      steps.delete(step)
    }
  }

/**
 * The steps that run around every request to our own backend, in the order they were added. Adding a step returns a
 * function that removes it, even for requests that are on their way. Requests to other hosts pass no steps: they carry
 * neither tokens nor anything else about the person.
 */
export const httpClient = {
  /** The step may still change the request's headers. */
  addRequestStep: addTo(requestSteps),
  /** The step gets every response that is an HTTP error, before the caller does. */
  addFailureStep: addTo(failureSteps),
}

const toRequest = (url: string, init: RequestInit): Request =>
  new Request(/^https?:/.test(url) ? url : AppConfig.get('QUILLMAR_APP_WWW_URL') + url, init)

const isToOurBackend = ({ url }: Request): boolean =>
  new URL(url).origin === new URL(AppConfig.get('QUILLMAR_APP_WWW_URL')).origin

async function fetchResult<Result>(request: Request): Promise<Result> {
  const isOurs = isToOurBackend(request)
  if (isOurs) for (const step of requestSteps) await step(request)

  const askedAt = Date.now()
  const response = await fetch(request)
  const data = await readAnswer(response)
  // Any other answer may be an old one from the browser's cache.
  if (isOurs && request.method === 'POST') hearBackendTime(response.headers.get('Date'), askedAt)
  if (response.ok) return data as Result

  const { status, headers } = response
  const failure = new HttpError(request.url, { status, headers: Object.fromEntries(headers), data })
  if (isOurs) for (const step of failureSteps) await step(failure, request)
  throw failure
}

/**
 * Calls `end` after this time by the clock, unless the returned function is called first. A timer alone stands still while
 * the phone sleeps, and a connection from before brings nothing more.
 */
function endAfter(milliseconds: number, end: () => void): () => void {
  const endsAt = Date.now() + milliseconds
  let timer: ReturnType<typeof setTimeout> | undefined
  const adjust = () => {
    clearTimeout(timer)
    timer = setTimeout(end, clamp(endsAt - Date.now(), LATE_ANSWER_MS, milliseconds))
  }
  adjust()
  document.addEventListener('visibilitychange', adjust)
  return () => {
    clearTimeout(timer)
    document.removeEventListener('visibilitychange', adjust)
  }
}

/** Fails if the whole response does not arrive in time. Otherwise people might look at a spinner for ever. */
async function send<Result>(
  url: string,
  init: RequestInit,
  timeoutMs = RESPONSE_TIMEOUT_MS,
): Promise<Result> {
  const ending = new AbortController()
  const { signal } = ending
  const end = () => ending.abort(init.signal!.reason)
  init.signal?.addEventListener('abort', end)
  if (init.signal?.aborted) end()
  const request = toRequest(url, { ...init, signal })
  const { pathname } = new URL(request.url)
  const fail = () => ending.abort(new Error(`${pathname} has not answered in time`))
  const stopWaiting = endAfter(timeoutMs, fail)
  const ended = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason))
  })
  try {
    return await Promise.race([fetchResult<Result>(request), ended])
  } catch (failure) {
    if (failure instanceof TypeError) await whileLeaving()
    throw failure
  } finally {
    stopWaiting()
    init.signal?.removeEventListener('abort', end)
  }
}

/** Separate headers, if any, replace all headers of the options. */
const withHeaders = (options: HttpOptions, headers: Record<string, string>): HttpOptions =>
  Object.keys(headers).length > 0 ? { ...options, headers } : options

/** Resolves to the body of the response: parsed if it is JSON, otherwise as text. */
export const httpGet = <Result>(
  url: string,
  headers: Record<string, string> = {},
  options: HttpOptions = {},
): Promise<Result> => send(url, withHeaders(options, headers))

/** Sends a plain object as JSON, a form as multipart. */
export function httpPost<Result>(
  url: string,
  body: object,
  headers: Record<string, string> = {},
  options: HttpOptions = {},
): Promise<Result> {
  const init = { method: 'POST', ...withHeaders(options, headers) }
  if (body instanceof FormData) return send(url, { ...init, body }, UPLOAD_TIMEOUT_MS)
  const typed = new Headers(init.headers)
  typed.set('Content-Type', 'application/json')
  const json = JSON.stringify(body)
  const keepalive = init.keepalive && json.length <= MAX_KEEPALIVE_LENGTH
  return send(url, { ...init, keepalive, headers: typed, body: json })
}
