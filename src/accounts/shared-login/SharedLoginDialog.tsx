import type { SignInNotices } from '../standing/SignInNotices'
import type { SharedLoginToken } from './SharedLoginToken'

interface Props extends SignInNotices {
  isOpen: boolean
  close: () => void
  /** The person wants to sign in another way. */
  resume: () => void
  token: SharedLoginToken | null
  hasQuillmarAccount: boolean
  finishAuthAndProceedToApp: () => Promise<void>
}

export const SharedLoginDialog = (_: Props) => null
