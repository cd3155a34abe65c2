import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

const originOf = (setting: string) => (URL.canParse(setting) ? new URL(setting).origin : '')

/** The hosts of the deployment's settings that are reached by other means than HTTPS, such as a socket. */
const findOtherOrigins = (settings: Record<string, string>) => {
  const origins = Object.values(settings).map(originOf)
  return [...new Set(origins)].filter((origin) => /^(http|wss?):/.test(origin))
}

/** The page's own scripts may run, as they stand. */
const hashScripts = (html: string) =>
  Array.from(html.matchAll(/<script>(.*?)<\/script>/gs), ([, code]) => {
    return `'sha256-${createHash('sha256').update(code!).digest('base64')}'`
  })

/** What Google's documentation asks for where its maps are used. */
const GOOGLE_MAPS: Record<string, string[]> = {
  'script-src': [
    'https://*.googleapis.com',
    'https://*.gstatic.com',
    'https://*.google.com',
    'https://*.ggpht.com',
    'https://*.googleusercontent.com',
    "'unsafe-eval'",
    'blob:',
  ],
  'style-src': ['https://fonts.googleapis.com'],
  'font-src': ['https://fonts.gstatic.com'],
  'frame-src': ['https://*.google.com'],
  'connect-src': ['data:', 'blob:'],
}

/**
 * Writes the page's content-security policy. Pictures may come from anywhere: people's avatars do, and messages
 * take in the pictures that they link to.
 */
export const contentSecurityPolicy = (settings: Record<string, string>): Plugin => ({
  name: 'content-security-policy',
  transformIndexHtml(html) {
    const analytics = settings.QUILLMAR_APP_GOOGLE_ANALYTICS_KEY ? ['https://www.google-analytics.com'] : []
    const maps = settings.QUILLMAR_APP_GOOGLE_MAPS_API_KEY ? GOOGLE_MAPS : {}
    const rules: Record<string, string[]> = {
      'default-src': ["'self'"],
      // The player of animations is WebAssembly.
      'script-src': ["'self'", "'wasm-unsafe-eval'", ...hashScripts(html), ...analytics],
      'style-src': ["'self'", "'unsafe-inline'"],
      'connect-src': ["'self'", 'https:', ...findOtherOrigins(settings)],
      'img-src': ["'self'", 'https:', 'data:', 'blob:'],
      'font-src': ["'self'"],
      // Scenes on the map are where those who make them have put them.
      'frame-src': ["'self'", 'https:'],
      'worker-src': ["'self'", 'blob:'],
      'base-uri': ["'none'"],
      'form-action': ["'self'"],
      'object-src': ["'none'"],
    }
    const content = Object.entries(rules).map(
      ([rule, sources]) => `${rule} ${[...sources, ...(maps[rule] ?? [])].join(' ')}`,
    )
    return [
      {
        tag: 'meta',
        attrs: { 'http-equiv': 'Content-Security-Policy', content: content.join('; ') },
        injectTo: 'head-prepend',
      },
    ]
  },
})
