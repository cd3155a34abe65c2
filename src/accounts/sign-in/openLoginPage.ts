import type { SearchParam } from '@/core/analytics/UtmSourceContext'
import { AppConfig, type ConfigKey } from '@/core/config/AppConfig'
import { logError } from '@/core/reporting/logError'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { setSearchParams } from '@/core/url/query'
import { signInMark } from '../session/signInMark'
import { buildOAuthLoginUrl } from './buildOAuthLoginUrl'
import type { AuthProviderName } from './OAuthContext'

const LOGIN_PAGES: Record<AuthProviderName, ConfigKey> = {
  google: 'QUILLMAR_APP_GOOGLE_OAUTH_LOGIN',
  facebook: 'QUILLMAR_APP_FACEBOOK_OAUTH_LOGIN',
  apple: 'QUILLMAR_APP_APPLE_OAUTH_LOGIN',
}

/**
 * Opens the provider's page, which leads back here with the session in the address. The marketing parameters were
 * removed from the present address, so they are added again.
 */
export function openLoginPage(provider: AuthProviderName, marketingParams: SearchParam[]): void {
  const loginUrl = AppConfig.get(LOGIN_PAGES[provider])
  if (!loginUrl) {
    const reason = `web login with ${provider} not supported in env`
    logError('authenticateWithOAuth', 'signup', 'SignupOrLoginDialog', reason)
    return
  }
  const redirectUrl = setSearchParams(window.location.href, Object.fromEntries(marketingParams))
  const birthday = OnboardingStore.get('initialLaunchBirthday')
  signInMark.leave()
  window.location.assign(buildOAuthLoginUrl(loginUrl, birthday, redirectUrl))
}
