import { createContext, useContext } from 'react'

/**
 * Opens a page of the app for somebody who has followed a link or tapped a notification outside of it. All dialogs
 * close. With unsaved changes, the person is asked first.
 */
export type OpenFromOutside = (route: string) => void

export const OpenFromOutsideContext = createContext<OpenFromOutside>(() => {})

export const useOpenFromOutside = (): OpenFromOutside => useContext(OpenFromOutsideContext)
