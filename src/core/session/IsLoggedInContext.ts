import { createContext, useContext } from 'react'

export const IsLoggedInContext = createContext(false)

/** Whether somebody uses the signed-in app. A stored token alone does not make it so. */
export const useIsLoggedIn = (): boolean => useContext(IsLoggedInContext)
