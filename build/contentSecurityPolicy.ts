import type { Plugin } from 'vite'

const originOf = (setting: string) => (URL.canParse(setting) ? new URL(setting).origin : '')

/** The hosts that the app talks to are those of the deployment's settings, except for the sites it only links to. */
const findOrigins = (settings: Record<string, string>) => {
  const addresses = Object.entries(settings).filter(([name]) => !name.startsWith('QUILLMAR_SITE_'))
  const origins = addresses.map(([, setting]) => originOf(setting))
  return [...new Set(origins)].filter((origin) => /^(https?|wss?):/.test(origin))
}

/** Writes the page's content-security policy. Pictures may come from anywhere: people's avatars do. */
export const contentSecurityPolicy = (settings: Record<string, string>): Plugin => ({
  name: 'content-security-policy',
  transformIndexHtml() {
    const analytics = settings.QUILLMAR_APP_GOOGLE_ANALYTICS_KEY ? ['https://www.google-analytics.com'] : []
    const rules = {
      'default-src': ["'self'"],
      'script-src': ["'self'", ...analytics],
      'style-src': ["'self'", "'unsafe-inline'"],
      'connect-src': ["'self'", ...findOrigins(settings), ...analytics],
      'img-src': ["'self'", 'https:', 'data:', 'blob:'],
      'worker-src': ["'self'", 'blob:'],
      'base-uri': ["'none'"],
      'object-src': ["'none'"],
    }
    const content = Object.entries(rules).map(([rule, sources]) => `${rule} ${sources.join(' ')}`)
    return [
      {
        tag: 'meta',
        attrs: { 'http-equiv': 'Content-Security-Policy', content: content.join('; ') },
        injectTo: 'head-prepend',
      },
    ]
  },
})
