import { createContext, useContext } from 'react'

export const EntryPointPathnameContext = createContext('')

/** The path at which the person has entered the signed-in app: exit buttons lead back there. */
export const useEntryPointPathname = (): string => useContext(EntryPointPathnameContext)
