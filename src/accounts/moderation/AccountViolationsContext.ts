import { createContext, useContext } from 'react'

/** A value as the backend sends it, which may be missing. */
type Maybe<Word> = Word | null | undefined

export interface AccountViolations {
  setIsBanned(reasons: Maybe<string[]>, onClose?: () => void): void
  setIsSuspended(expirationMs: Maybe<number>, reasons: Maybe<string[]>, onClose?: () => void): void
}

export const AccountViolationsContext = createContext<AccountViolations>({
  setIsBanned: () => {},
  setIsSuspended: () => {},
})

/** Shows the notice of a ban or a suspension over whatever is open. */
export const useAccountViolations = (): AccountViolations => useContext(AccountViolationsContext)

/** A separate context, so that opening a notice re-renders only the components that ask for it. */
export const HasNoticeContext = createContext(false)

/** Whether such a notice or the offer of another account is open. A dialog that opens by itself would cover it. */
export const useHasNotice = (): boolean => useContext(HasNoticeContext)
