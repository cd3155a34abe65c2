import { AppConfig } from '@/core/config/AppConfig'
import { isAndroid, isIOS } from '@/core/platform/platform'
import type { AuthProviderName } from './OAuthContext'

/** Apple's sign-in is offered on its own phones, and on the web if the deployment has a login page for it. */
export const getOfferedProviders = (): AuthProviderName[] =>
  isIOS || (!isAndroid && AppConfig.get('QUILLMAR_APP_APPLE_OAUTH_LOGIN'))
    ? ['apple', 'facebook', 'google']
    : ['facebook', 'google']
