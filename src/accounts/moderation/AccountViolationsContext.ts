import { createContext, useContext } from 'react'

/** The backend's own words, of which any may be missing. */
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

/** It changes while the other one stays, so that a notice does not draw the whole app anew. */
export const HasViolationNoticeContext = createContext(false)

/** Whether such a notice is open. */
export const useHasViolationNotice = (): boolean => useContext(HasViolationNoticeContext)
