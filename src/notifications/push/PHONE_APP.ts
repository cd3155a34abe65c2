import { isIOS } from '@/core/platform/platform'

/** Which app on which system is notified, as the backend wants to know with each token. */
export const PHONE_APP = { game: 'quillmar', os: isIOS ? 'ios' : 'android' }
