import { AppConfig } from '@/core/config/AppConfig'
import { IS_DEBUG_BUILD } from '@/core/config/build'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { mergeQuery } from '@/core/url/query'

/** In a debug build the local backend may be the portal, which has no certificate but knows the session anyway. */
const isSafe = (portal: string): boolean =>
  portal.startsWith('https://') || (IS_DEBUG_BUILD && portal.startsWith(`${window.location.origin}/`))

/**
 * The address of the account portal's page on which people edit their profile. It signs them in, so it must not be
 * logged or reported. Null if it would be sent unencrypted.
 */
export function getPortalAddress(sessionToken: string, language: string): string | null {
  const portal = AppConfig.get('QUILLMAR_APP_ID_PORTAL_URL')
  const clientInfo = {
    ...embeddedClientInfo,
    IsQuillmar: 'true',
    AllowTracking: 'false',
    Language: embeddedClientInfo.Language || language,
  }
  const query = mergeQuery({
    [QueryKeys.root.sessionToken]: sessionToken,
    [QueryKeys.root.embeddedClientInfo]: JSON.stringify(clientInfo),
  })
  return isSafe(portal) ? `${portal}/settings/profile?${query}` : null
}
