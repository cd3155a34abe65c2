import { type PropsWithChildren, useMemo, useRef } from 'react'
import type { SignInMode } from '@/accounts/sign-in/SignInChoices'
import { lazyPart } from '@/core/loading/lazyPart'
import { logError } from '@/core/reporting/logError'
import { useDialog } from '@/ui/dialogs/useDialog'
import type { AuthNoticeContent } from './AuthNotice'
import { type PublicLoginFlow, PublicLoginFlowContext } from './PublicLoginFlowContext'

const AuthNotice = lazyPart(() => import('./AuthNotice'))
const SignupOrLoginDialog = lazyPart(async () => ({
  default: (await import('@/accounts/sign-in/SignupOrLoginDialog')).SignupOrLoginDialog,
}))

/** Lets people sign in from any public page, and explains if they may not. The dialogs load when they first open. */
export function PublicAuthProvider({ children }: PropsWithChildren) {
  const authenticationMode = useRef<SignInMode>('authenticate')
  const activeLoginFlow = useRef<{ onDismiss?: () => void }>(null)

  const { open: openNotice, dialog: notice } = useDialog((content: AuthNoticeContent, controls) => (
    <AuthNotice {...controls} content={content} />
  ))
  const {
    open: openSignIn,
    close: closeSignIn,
    dialog: signIn,
  } = useDialog((mode: SignInMode, { close, ...controls }) => (
    <SignupOrLoginDialog
      {...flow}
      {...controls}
      mode={mode}
      uiDialogType="floating-center"
      close={() => {
        const dismissed = activeLoginFlow.current
        activeLoginFlow.current = null
        close()
        try {
          dismissed?.onDismiss?.()
        } catch (error) {
          logError('beginLoginFlow', 'onDismiss', 'PublicAuthProvider', error)
        }
      }}
    />
  ))

  const flow = useMemo<PublicLoginFlow>(
    () => ({
      beginLoginFlow(mode = authenticationMode.current, { onDismiss } = {}) {
        // The dialog of the same mode stays open, and belongs to the new flow.
        if (mode !== authenticationMode.current) closeSignIn()
        authenticationMode.current = mode
        const begun = { onDismiss }
        activeLoginFlow.current = begun
        openSignIn(mode)
        return {
          dispose() {
            if (activeLoginFlow.current !== begun) return
            activeLoginFlow.current = null
            closeSignIn()
          },
        }
      },
      showPermanentBanDialog: (reasons, allowAppeal) => openNotice({ kind: 'ban', reasons, allowAppeal }),
      showSuspensionDialog: (suspensionExpirationInMs, reasons, allowAppeal) =>
        openNotice({ kind: 'suspension', suspensionExpirationInMs, reasons, allowAppeal }),
      showGeneralAuthErrorDialog: (isNotAllowed) => openNotice({ kind: 'error', isNotAllowed }),
    }),
    [openNotice, openSignIn, closeSignIn],
  )

  return (
    <PublicLoginFlowContext value={flow}>
      {children}
      {signIn}
      {notice}
    </PublicLoginFlowContext>
  )
}
