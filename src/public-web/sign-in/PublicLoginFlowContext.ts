import { createContext, useContext } from 'react'
import type { SignInNotices } from '@/accounts/moderation/SignInNotices'
import type { SignInMode } from '@/accounts/sign-in/SignInChoices'

export interface LoginFlowHandle {
  /** Closes the sign-in dialog, unless another flow has begun or the person has closed it. */
  dispose(): void
}

interface LoginFlowOptions {
  /** Called when the person closes the dialog. */
  onDismiss?: () => void
}

/** How people without an account sign in from a public page, and how they learn that they may not. */
export interface PublicLoginFlow extends SignInNotices {
  /**
   * Offers the ways into an account. Each leads to a provider's page, and from there back to the present address. Without
   * a mode, it is that of the time before.
   */
  beginLoginFlow(mode?: SignInMode, options?: LoginFlowOptions): LoginFlowHandle
}

const doNothing = () => {}
const NO_FLOW: LoginFlowHandle = { dispose: doNothing }

export const PublicLoginFlowContext = createContext<PublicLoginFlow>({
  beginLoginFlow: () => NO_FLOW,
  showPermanentBanDialog: doNothing,
  showSuspensionDialog: doNothing,
  showGeneralAuthErrorDialog: doNothing,
})

export const usePublicLoginFlow = (): PublicLoginFlow => useContext(PublicLoginFlowContext)
