import { createContext, useContext } from 'react'

/**
 * Opens a page of the app for which somebody has come from outside, by a link or a notification. What lies over the app
 * closes; who has unsaved work is asked first.
 */
export type OpenFromOutside = (route: string) => void

export const OpenFromOutsideContext = createContext<OpenFromOutside>(() => {})

export const useOpenFromOutside = (): OpenFromOutside => useContext(OpenFromOutsideContext)
