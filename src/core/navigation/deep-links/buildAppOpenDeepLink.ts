import { buildAppDeepLink, type LinkPreview } from './buildAppDeepLink'

/** Only opens the app, or its page in the store when the app is not installed. */
export const buildAppOpenDeepLink = (preview?: LinkPreview): string => buildAppDeepLink('', preview)
