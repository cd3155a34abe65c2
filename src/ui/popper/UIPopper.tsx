import { type ReactNode, useEffect, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { TimeMs } from '@/core/time/TimeMs'
import { classNames } from '../classNames'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import { useIsLayerOpen } from '../layers/IsLayerOpenContext'
import { MODAL_SPRING_CONFIG } from '../motion/springs'
import { UIFadeInOut } from '../motion/UIFadeInOut'
import type { PopperPanelProps } from './PopperPanel'
import styles from './UIPopper.module.css'

const PopperPanel = lazyPart(() => import('./PopperPanel'))

/** Late enough for the page to load first what it needs itself. */
const LOAD_AHEAD_AFTER_MS = 3 * TimeMs.SECOND

export interface UIPopperProps extends Omit<PopperPanelProps, 'anchor'> {
  /** What the panel floats beside. */
  children: ReactNode
  className?: string
}

/** Floats a panel beside its children and keeps it there while the page scrolls. */
export function UIPopper({ children, className, ...panel }: UIPopperProps) {
  const isOpen = useIsLayerOpen() && panel.isOpen
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  useEffect(() => {
    const timer = setTimeout(() => PopperPanel.loadAhead().catch(() => {}), LOAD_AHEAD_AFTER_MS)
    return () => clearTimeout(timer)
  }, [])
  return (
    <>
      <div ref={setAnchor} className={classNames(styles.anchor, className)}>
        {children}
      </div>
      <UIFadeInOut isOpen={isOpen} springConfig={MODAL_SPRING_CONFIG}>
        <UIErrorBoundarySilent>
          {anchor && <PopperPanel {...panel} isOpen={isOpen} anchor={anchor} />}
        </UIErrorBoundarySilent>
      </UIFadeInOut>
    </>
  )
}
