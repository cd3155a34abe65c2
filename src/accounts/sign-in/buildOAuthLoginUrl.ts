import { AppConfig } from '@/core/config/AppConfig'
import { isPlainWeb } from '@/core/platform/platform'
import { mergeQuery } from '@/core/url/query'

/**
 * The address of a provider's login page, which finally sends the person to `redirectUrl` or, without one, to the phone
 * app. The birthday is ISO 8601 text.
 */
export function buildOAuthLoginUrl(
  loginUrl: string,
  birthday?: string | null,
  redirectUrl?: string,
  showRedirectSplash?: boolean,
): string {
  const query = mergeQuery({
    birthday: birthday || null,
    showRedirectSplash: showRedirectSplash || null,
    redirectUrl: redirectUrl || AppConfig.get('QUILLMAR_APP_CUSTOM_URL_SCHEME'),
    isWeb: isPlainWeb || null,
  })
  return `${loginUrl}?${query}`
}
