import { type ApiEndpoint, ApiEndpoints } from '@/core/http/ApiEndpoints'
import { httpGet } from '@/core/http/httpClient'
import { isStandalone } from '@/core/platform/platform'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { mergeQuery } from '@/core/url/query'
import type { AuthProviderName } from './OAuthContext'

const ENDPOINTS: Record<AuthProviderName, ApiEndpoint> = {
  google: 'googleAuthCallback',
  facebook: 'facebookAuthStandaloneCallback',
  apple: isStandalone ? 'appleAuthIosCallback' : 'appleAuthCallback',
}

/** Exchanges the code that a provider has given for a session. */
export async function requestSessionToken(provider: AuthProviderName, code: string): Promise<string> {
  const birthday = OnboardingStore.get('initialLaunchBirthday') ?? null
  const state = btoa(JSON.stringify({ birthday, showRedirectSplash: false }))
  const query = mergeQuery({ code, state, isStandalone: true })
  const response = await httpGet<{ token?: string } | null>(
    `${ApiEndpoints.get(ENDPOINTS[provider])}?${query}`,
  )
  if (!response?.token) throw new Error('The sign-in has brought no session')
  return response.token
}
