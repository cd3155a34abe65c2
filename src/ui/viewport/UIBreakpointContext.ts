import { createContext, useContext } from 'react'

export type WebPlatform = 'smartphone' | 'tablet' | 'desktop' | 'not_web'

export interface UIBreakpoint {
  webPlatform: WebPlatform
  isDesktop: boolean
  isMobile: boolean
}

export const UIBreakpointContext = createContext<UIBreakpoint>({
  webPlatform: 'not_web',
  isDesktop: false,
  isMobile: false,
})

/** On what kind of screen a web page is shown. The main app looks the same on all, so there it is always "not_web". */
export const useUIBreakpoint = (): UIBreakpoint => useContext(UIBreakpointContext)
