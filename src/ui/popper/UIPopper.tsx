import { type ReactNode, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { classNames } from '../classNames'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import { useIsLayerOpen } from '../layers/IsLayerOpenContext'
import { MODAL_SPRING_CONFIG } from '../motion/springs'
import { UIFadeInOut } from '../motion/UIFadeInOut'
import type { PopperPanelProps } from './PopperPanel'
import styles from './UIPopper.module.css'

const PopperPanel = lazyPart(() => import('./PopperPanel'))

export interface UIPopperProps extends Omit<PopperPanelProps, 'anchor'> {
  /** What the panel floats beside. */
  children: ReactNode
  className?: string
}

/** Floats a panel beside its children and keeps it there while the page scrolls. */
export function UIPopper({ children, className, ...panel }: UIPopperProps) {
  const isOpen = useIsLayerOpen() && panel.isOpen
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  usePreload(PopperPanel)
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
