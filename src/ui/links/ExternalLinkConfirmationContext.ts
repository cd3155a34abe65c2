import { createContext } from 'react'

/** Asks the person before an outside address opens. Without a provider nothing opens. */
export const ExternalLinkConfirmationContext = createContext({ onClickUrl: (_url: string): void => {} })
