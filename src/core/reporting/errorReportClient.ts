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

/** The labels of what somebody has tapped hold people's names. A report writes them as selectors do. */
const LABEL = /\[(?:aria-label|title|alt)=".*?"\](?=\[| > |$)/gs

/** A report is sent as lines of JSON, with addresses all over it: the page's, and those of requests and scripts. */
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
 * The client's default integrations, without the listener for uncaught errors, since the page has its own, and without
 * console output, which may hold anything.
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
