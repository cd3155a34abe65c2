import type { Plugin } from 'vite'

const originOf = (setting: string) => {
  try {
    return new URL(setting).origin
  } catch {
    return undefined
  }
}

/**
 * Writes the page's content-security policy. It allows the page's own origin, every origin named by the
 * deployment's settings, and pictures from anywhere, since people's avatars come from many hosts.
 */
export const contentSecurityPolicy = (settings: Record<string, string>): Plugin => ({
  name: 'content-security-policy',
  transformIndexHtml() {
    const origins = [...new Set(Object.values(settings).map(originOf))].filter((origin) =>
      /^(https|wss):/.test(origin ?? ''),
    )
    const analytics = settings.QUILLMAR_APP_GOOGLE_ANALYTICS_KEY ? ['https://www.google-analytics.com'] : []
    const content = [
      `default-src 'self'`,
      `script-src 'self' ${analytics.join(' ')}`,
      `style-src 'self' 'unsafe-inline'`,
      `connect-src 'self' ${[...origins, ...analytics].join(' ')}`,
      `img-src 'self' https: data: blob:`,
      `font-src 'self' data:`,
      `worker-src 'self' blob:`,
      `base-uri 'none'`,
      `object-src 'none'`,
    ]
    return [
      {
        tag: 'meta',
        attrs: {
          'http-equiv': 'Content-Security-Policy',
          content: content.map((rule) => rule.trim()).join('; '),
        },
        injectTo: 'head-prepend',
      },
    ]
  },
})
