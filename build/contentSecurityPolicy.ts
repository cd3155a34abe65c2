import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

const originOf = (setting = '') => (URL.canParse(setting) ? new URL(setting).origin : '')

/** The origins in the deployment's settings that don't use HTTPS, such as a socket's. */
const findOtherOrigins = (settings: Record<string, string>) => {
  const origins = Object.values(settings).map(originOf)
  return [...new Set(origins)].filter((origin) => /^(http|wss?):/.test(origin))
}

/** Allows the scripts in the page itself, but only with exactly their present text. */
const hashScripts = (html: string) =>
  Array.from(html.matchAll(/<script(?: type="module")?>(.*?)<\/script>/gs), ([, code]) => {
    return `'sha256-${createHash('sha256').update(code!).digest('base64')}'`
  })

/** The sources that Google's documentation asks for on pages with its maps. */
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
  'connect-src': ['data:'],
}

/** Writes the page's content security policy. Pictures may come from anywhere, as people's avatars do. */
export const contentSecurityPolicy = (settings: Record<string, string>): Plugin => ({
  name: 'content-security-policy',
  transformIndexHtml(html) {
    const analytics = settings.QUILLMAR_APP_GOOGLE_ANALYTICS_KEY ? ['https://www.google-analytics.com'] : []
    const scripts = [settings.QUILLMAR_APP_HELPSHIFT_SCRIPT_URL, settings.QUILLMAR_APP_GOOGLE_MAPS_SCRIPT_URL]
    const otherOrigins = findOtherOrigins(settings)
    const maps = settings.QUILLMAR_APP_GOOGLE_MAPS_API_KEY ? GOOGLE_MAPS : {}
    const rules: Record<string, string[]> = {
      'default-src': ["'self'"],
      // WebAssembly plays the animations.
      'script-src': [
        "'self'",
        "'wasm-unsafe-eval'",
        ...hashScripts(html),
        ...analytics,
        ...scripts.map(originOf),
      ],
      'style-src': ["'self'", "'unsafe-inline'"],
      // The animations' worker reads its WebAssembly as a blob.
      'connect-src': ["'self'", 'https:', 'blob:', ...otherOrigins],
      'img-src': ["'self'", 'https:', 'data:', 'blob:', ...otherOrigins],
      // For videos that people turn into pictures.
      'media-src': ["'self'", 'blob:'],
      // The fonts of the page's first words are embedded in it.
      'font-src': ["'self'", 'data:'],
      // The account portal, and AR scenes on the map, which can be on any site.
      'frame-src': ["'self'", 'https:'],
      'worker-src': ["'self'", 'blob:'],
      'base-uri': ["'none'"],
      'form-action': ["'self'"],
      'object-src': ["'none'"],
    }
    const content = Object.entries(rules).map(
      ([rule, sources]) => `${rule} ${[...sources, ...(maps[rule] ?? [])].filter(Boolean).join(' ')}`,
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
