import { AppConfig } from '@/core/config/AppConfig'

/** The app runs any code that comes from these domains. */
const ALLOWED_BUNDLE_DOMAINS = AppConfig.get('QUILLMAR_APP_BUNDLE_DOMAINS').split(',').filter(Boolean)

/** Whether a bundle may come from this address: over HTTPS, from one of the allowed domains or their subdomains. */
export function isAllowedBundleUrl(url: string): boolean {
  const { protocol, hostname } = new URL(url)
  return (
    protocol === 'https:' &&
    ALLOWED_BUNDLE_DOMAINS.some((domain) => hostname === domain || hostname.endsWith(`.${domain}`))
  )
}
