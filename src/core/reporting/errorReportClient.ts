import {
  BrowserClient,
  breadcrumbsIntegration,
  browserTracingCoreIntegration,
  dedupeIntegration,
  defaultStackParser,
  httpContextIntegration,
  linkedErrorsIntegration,
  makeFetchTransport,
  setCurrentClient,
} from '@sentry/browser'
import { AppConfig } from '../config/AppConfig'
import { IS_DEBUG_BUILD, JS_VERSION } from '../config/build'
import { maskAddress } from './maskAddress'
import { scrubPIIFromException } from './scrubPIIFromException'

export { captureException } from '@sentry/browser'

/** The share of page loads whose timing is reported: one in ten thousand. */
export const getSentryTracingSampleRate = (): number => 0.0001

/** The labels of what somebody tapped, written as in selectors. They contain people's names. */
const LABEL = /\[(?:aria-label|title|alt)=".*?"\](?=\[| > |$)/gs

/** A report is sent as lines of JSON, full of addresses: those of the page, of requests and of scripts. */
const maskLines = (body: string): string =>
  body
    .split('\n')
    .map((line) =>
      JSON.stringify(JSON.parse(line), (_, part) =>
        typeof part === 'string' ? maskAddress(part.replace(LABEL, '')) : part,
      ),
    )
    .join('\n')

/**
 * The client's default integrations, except for the listener for uncaught errors, since the page has its own, and for
 * console output, which may contain anything.
 */
const integrations = [
  breadcrumbsIntegration(),
  browserTracingCoreIntegration(),
  dedupeIntegration(),
  httpContextIntegration(),
  linkedErrorsIntegration(),
]

const client = new BrowserClient({
  dsn: AppConfig.get('QUILLMAR_APP_SENTRY_DSN_KEY'),
  environment: IS_DEBUG_BUILD ? 'development' : 'production',
  release: JS_VERSION,
  tracesSampleRate: getSentryTracingSampleRate(),
  beforeSend: scrubPIIFromException,
  dataCollection: { userInfo: false, cookies: false, httpHeaders: false, httpBodies: [] },
  integrations,
  stackParser: defaultStackParser,
  transport: (options) =>
    makeFetchTransport(options, (url, request) =>
      fetch(url, { ...request, body: maskLines(String(request?.body)) }),
    ),
})
setCurrentClient(client)
client.init()
