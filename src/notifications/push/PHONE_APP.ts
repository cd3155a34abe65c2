import { isIOS } from '@/core/platform/platform'

/** The app and system to notify, which the backend expects with each token. */
export const PHONE_APP = { game: 'quillmar', os: isIOS ? 'ios' : 'android' }
