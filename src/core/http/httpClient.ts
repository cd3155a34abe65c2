import { AppConfig } from '@/core/config/AppConfig'
import { HttpError } from './HttpError'
import { addSessionTokens, forgetRefusedSession } from './sessionTokens'

type RequestStep = (request: Request) => void | Promise<void>
type FailureStep = (failure: HttpError, request: Request) => void | Promise<void>

export type HttpOptions = Pick<RequestInit, 'headers' | 'signal'>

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
 * What happens around every request to our own backend, one step after the other in the order of adding.
 * Adding a step returns the function that removes it. Requests to other hosts pass no step: they carry neither
 * tokens nor anything else about the person.
 */
export const httpClient = {
  /** The step may still change the request's headers. */
  addRequestStep: addTo(requestSteps),
  /** The step hears of every answer that is an HTTP error, before the caller does. */
  addFailureStep: addTo(failureSteps),
}

const toRequest = (url: string, init: RequestInit): Request =>
  new Request(/^https?:/.test(url) ? url : AppConfig.get('QUILLMAR_APP_WWW_URL') + url, init)

const isToOurBackend = ({ url }: Request): boolean =>
  new URL(url).origin === new URL(AppConfig.get('QUILLMAR_APP_WWW_URL')).origin

const parse = (body: string): unknown => {
  try {
    return JSON.parse(body)
  } catch {
    return body
  }
}

async function send<Answer>(request: Request): Promise<Answer> {
  const isOurs = isToOurBackend(request)
  if (isOurs) for (const step of [...requestSteps]) await step(request)

  const response = await fetch(request)
  const data = parse(await response.text())
  if (response.ok) return data as Answer

  const { status, headers } = response
  const failure = new HttpError(request.url, { status, headers: Object.fromEntries(headers), data })
  if (isOurs) for (const step of [...failureSteps]) await step(failure, request)
  throw failure
}

/** Headers of their own replace those of the options as a whole. */
const withHeaders = (options: HttpOptions, headers: Record<string, string>): HttpOptions =>
  Object.keys(headers).length > 0 ? { ...options, headers } : options

/** Resolves with the answer's body: parsed where it is JSON, else as text. */
export const httpGet = <Answer>(
  url: string,
  headers: Record<string, string> = {},
  options: HttpOptions = {},
): Promise<Answer> => send(toRequest(url, withHeaders(options, headers)))

/** Sends a plain object as JSON, a form as multipart. */
export async function httpPost<Answer>(
  url: string,
  body: object,
  headers: Record<string, string> = {},
  options: HttpOptions = {},
): Promise<Answer> {
  const isForm = body instanceof FormData
  const request = toRequest(url, {
    method: 'POST',
    ...withHeaders(options, headers),
    body: isForm ? body : JSON.stringify(body),
  })
  if (!isForm) request.headers.set('Content-Type', 'application/json')
  return send(request)
}
