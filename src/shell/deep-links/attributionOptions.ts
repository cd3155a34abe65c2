import { AppConfig } from '@/core/config/AppConfig'
import { IS_DEBUG_BUILD } from '@/core/config/build'
import { isAndroid } from '@/core/platform/platform'

/** How the attribution service starts on the phone. */
export const ATTRIBUTION_SDK_OPTIONS = {
  appID: AppConfig.get(
    isAndroid ? 'QUILLMAR_APP_APPSFLYER_APP_ID_ANDROID' : 'QUILLMAR_APP_APPSFLYER_APP_ID_IOS',
  ),
  devKey: AppConfig.get(
    isAndroid ? 'QUILLMAR_APP_APPSFLYER_DEV_KEY_ANDROID' : 'QUILLMAR_APP_APPSFLYER_DEV_KEY_IOS',
  ),
  isDebug: IS_DEBUG_BUILD,
  /** Seconds. */
  waitForATTUserAuthorization: 10,
  minTimeBetweenSessions: 6,
  registerOnDeepLink: true,
  registerConversionListener: true,
  registerOnAppOpenAttribution: false,
  /** Milliseconds. */
  deepLinkTimeout: 4000,
  useReceiptValidationSandbox: true,
  useUninstallSandbox: true,
}
