import { createContext, useContext } from 'react'

export const EntryPointPathnameContext = createContext('')

/** The path at which the person entered the signed-in app. Exit buttons lead back there. */
export const useEntryPointPathname = (): string => useContext(EntryPointPathnameContext)
