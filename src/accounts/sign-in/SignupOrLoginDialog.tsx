import type { UIDialogType } from '@/ui/dialogs/UIDialog'
import type { SignInNotices } from '../standing/SignInNotices'

interface Props extends SignInNotices {
  isOpen: boolean
  close: () => void
  mode?: 'signup' | 'authenticate'
  className?: string
  uiDialogType?: UIDialogType
  /** Both are awaited after a sign-in on the phone, in this order. */
  onSignup?: () => unknown
  onAuthenticate?: () => unknown
}

export const SignupOrLoginDialog = (_: Props) => null
