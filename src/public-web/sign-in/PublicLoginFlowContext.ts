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

/** How people without an account sign in from a public page, and how they find out if they may not. */
export interface PublicLoginFlow extends SignInNotices {
  /**
   * Offers the ways into an account. Each leads to a provider's page, and from there back to the current address. The
   * default mode is the previous one.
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
