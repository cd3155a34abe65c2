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

/** One page in ten thousand is timed. */
export const getSentryTracingSampleRate = (): number => 0.0001

/** What is sent is lines of JSON. Addresses stand all over it: the page's, and those of requests and scripts. */
const maskLines = (body: string): string =>
  body
    .split('\n')
    .map((line) =>
      JSON.stringify(JSON.parse(line), (_, part) => (typeof part === 'string' ? maskAddress(part) : part)),
    )
    .join('\n')

/**
 * The client's usual set without what listens for uncaught errors, since the page does that itself, and
 * without console output, which may hold anything.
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
