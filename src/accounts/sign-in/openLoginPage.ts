import type { SearchParam } from '@/core/analytics/UtmSourceContext'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { setSearchParams } from '@/core/url/query'
import { withoutSignInAnswer } from '../session/addressTokens'
import { signInMark } from '../session/signInMark'
import { findLoginPage } from './findLoginPage'
import type { AuthProviderName } from './OAuthContext'

/**
 * Opens the provider's page, which leads back here with the session in the address. The marketing parameters were
 * removed from the present address, so they are added again. If a link has added anything that looks like a sign-in
 * page's answer, that is removed, or it would seem to come from the provider.
 */
export function openLoginPage(provider: AuthProviderName, marketingParams: SearchParam[]): void {
  const { origin, pathname, search, hash } = window.location
  const address = origin + pathname + withoutSignInAnswer(search) + hash
  // Otherwise, coming back to the present address with the browser's back button would have the same effect.
  window.history.replaceState(window.history.state, '', address)
  const redirectUrl = setSearchParams(address, {
    ...Object.fromEntries(marketingParams),
    [QueryKeys.root.signInId]: signInMark.leave(),
  })
  const loginPage = findLoginPage(provider, redirectUrl)
  if (loginPage) window.location.assign(loginPage)
}
