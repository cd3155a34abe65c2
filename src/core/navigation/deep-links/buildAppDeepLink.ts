import { AppConfig } from '@/core/config/AppConfig'

/** How other apps show the link. */
interface Preview {
  title?: string
  description?: string
  image?: string
}

/** The attribution service wants a value for each part of a preview. */
const orBlank = (text?: string): string => encodeURIComponent(text || ' ')

/**
 * A link that opens the phone app, or where it is missing its page in the store. The app reads from `innerQuery`, such
 * as "r=clubs&c=7", where to go.
 */
export function buildAppDeepLink(innerQuery = '', preview?: Preview): string {
  const values = {
    af_dp: AppConfig.get('QUILLMAR_APP_CUSTOM_URL_SCHEME'),
    af_force_deeplink: 'true',
    deep_link_sub1: btoa(innerQuery),
    ...(preview && {
      af_og_title: orBlank(preview.title),
      af_og_description: orBlank(preview.description),
      af_og_image: orBlank(preview.image),
    }),
  }
  const query = Object.entries(values).flatMap(([key, value]) => (value ? `${key}=${value}` : []))
  return `${AppConfig.get('QUILLMAR_APP_APPSFLYER_DEEPLINK_URL')}?${query.join('&')}`
}
