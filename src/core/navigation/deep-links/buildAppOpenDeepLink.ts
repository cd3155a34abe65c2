import { buildAppDeepLink, type LinkPreview } from './buildAppDeepLink'

/** Opens the app where it is, or where it is missing its page in the store. */
export const buildAppOpenDeepLink = (preview?: LinkPreview): string => buildAppDeepLink('', preview)
