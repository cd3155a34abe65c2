import { createContext, useContext } from 'react'

export interface AccountViolations {
  setIsBanned(reasons: string[], onClose?: () => void): void
  setIsSuspended(expirationMs: number, reasons: string[], onClose?: () => void): void
}

export const AccountViolationsContext = createContext<AccountViolations>({
  setIsBanned: () => {},
  setIsSuspended: () => {},
})

/** Shows the notice of a ban or a suspension over whatever is open. */
export const useAccountViolations = (): AccountViolations => useContext(AccountViolationsContext)
