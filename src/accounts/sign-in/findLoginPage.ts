import { AppConfig, type ConfigKey } from '@/core/config/AppConfig'
import { logError } from '@/core/reporting/logError'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { buildOAuthLoginUrl } from './buildOAuthLoginUrl'
import type { AuthProviderName } from './OAuthContext'

const LOGIN_PAGES: Record<AuthProviderName, ConfigKey> = {
  google: 'QUILLMAR_APP_GOOGLE_OAUTH_LOGIN',
  facebook: 'QUILLMAR_APP_FACEBOOK_OAUTH_LOGIN',
  apple: 'QUILLMAR_APP_APPLE_OAUTH_LOGIN',
}

/** The address of the provider's page, which finally leads to `redirectUrl`. Null if the deployment has none. */
export function findLoginPage(provider: AuthProviderName, redirectUrl: string): string | null {
  const loginUrl = AppConfig.get(LOGIN_PAGES[provider])
  if (loginUrl) {
    return buildOAuthLoginUrl(loginUrl, OnboardingStore.get('initialLaunchBirthday'), redirectUrl)
  }
  const reason = `web login with ${provider} not supported in env`
  logError('authenticateWithOAuth', 'signup', 'SignupOrLoginDialog', reason)
  return null
}
