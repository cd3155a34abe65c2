import type { SearchParam } from '@/core/analytics/UtmSourceContext'
import { setSearchParams } from '@/core/url/query'
import { signInMark } from '../session/signInMark'
import { findLoginPage } from './findLoginPage'
import type { AuthProviderName } from './OAuthContext'

/**
 * Opens the provider's page, which leads back here with the session in the address. The marketing parameters were
 * removed from the present address, so they are added again.
 */
export function openLoginPage(provider: AuthProviderName, marketingParams: SearchParam[]): void {
  const redirectUrl = setSearchParams(window.location.href, Object.fromEntries(marketingParams))
  const loginPage = findLoginPage(provider, redirectUrl)
  if (!loginPage) return
  signInMark.leave()
  window.location.assign(loginPage)
}
