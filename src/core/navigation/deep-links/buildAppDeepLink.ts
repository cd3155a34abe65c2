import { AppConfig } from '../../config/AppConfig'
import { DeepLinkQueryKey } from './DeepLinkQueryKey'

/** How other apps show the link. */
export interface LinkPreview {
  title?: string
  description?: string
  image?: string
}

/** The attribution service requires a value for each part of a preview. */
const orBlank = (text?: string): string => encodeURIComponent(text || ' ')

/**
 * A link that opens the phone app, or its page in the store if the app is not installed. `innerQuery`, such as
 * "r=clubs&c=7", tells the app where to go.
 */
export function buildAppDeepLink(innerQuery = '', preview?: LinkPreview): string {
  const values = {
    [DeepLinkQueryKey.AF_DP]: AppConfig.get('QUILLMAR_APP_CUSTOM_URL_SCHEME'),
    [DeepLinkQueryKey.AF_FORCE_DEEPLINK]: 'true',
    [DeepLinkQueryKey.BASE]: btoa(innerQuery),
    ...(preview && {
      af_og_title: orBlank(preview.title),
      af_og_description: orBlank(preview.description),
      af_og_image: orBlank(preview.image),
    }),
  }
  const query = Object.entries(values).flatMap(([key, value]) => (value ? `${key}=${value}` : []))
  return `${AppConfig.get('QUILLMAR_APP_APPSFLYER_DEEPLINK_URL')}?${query.join('&')}`
}
