import { type PropsWithChildren, useMemo, useSyncExternalStore } from 'react'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { UIBreakpointContext, type WebPlatform } from './UIBreakpointContext'

const TABLET_PX = 768
const DESKTOP_PX = 1280

/** If the page is in a frame, the window around it counts, unless it belongs to another site. */
function findWindow(): Window {
  try {
    return typeof window.top?.innerWidth === 'number' ? window.top : window
  } catch {
    return window
  }
}

const toWebPlatform = (width: number): WebPlatform => {
  if (!isWebOrEmbedded || width <= 0) return 'not_web'
  if (width < TABLET_PX) return 'smartphone'
  return width < DESKTOP_PX ? 'tablet' : 'desktop'
}

const readPlatform = () => toWebPlatform(findWindow().innerWidth)

const listen = (onChange: () => void) => {
  if (!isWebOrEmbedded) return () => {}
  const watched = findWindow()
  watched.addEventListener('resize', onChange)
  return () => watched.removeEventListener('resize', onChange)
}

export function UIBreakpointProvider({ children }: PropsWithChildren) {
  const webPlatform = useSyncExternalStore(listen, readPlatform)
  const breakpoint = useMemo(
    () => ({ webPlatform, isDesktop: webPlatform === 'desktop', isMobile: webPlatform === 'smartphone' }),
    [webPlatform],
  )
  return <UIBreakpointContext value={breakpoint}>{children}</UIBreakpointContext>
}
