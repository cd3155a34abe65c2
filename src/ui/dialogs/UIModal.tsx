import { type ReactNode, type SyntheticEvent, useEffect, useEffectEvent, useId, useRef } from 'react'
import { LayerLevelContext } from '@/core/navigation/back/LayerLevelContext'
import { classNames } from '../classNames'
import { AppRootPortal } from '../layers/AppRootPortal'
import { IsLayerOpenContext } from '../layers/IsLayerOpenContext'
import { useModalLayer } from '../layers/useModalLayer'
import type { Look } from '../motion/AnimatedElement'
import { NO_ANIMATION } from '../motion/motion'
import { MODAL_SPRING_CONFIG, TRANSITION_DELAY_MS } from '../motion/springs'
import { UIFadeInOut } from '../motion/UIFadeInOut'
import { useMotion } from '../motion/useMotion'
import { usePresence } from '../motion/usePresence'
import { DialogTitleIdContext } from './DialogTitle'
import { UIBackdrop } from './UIBackdrop'
import styles from './UIModal.module.css'

/** Each is called once for each opening and closing, in this order. */
interface LayerCallbacks {
  onWillPresent?: () => void
  /** Called when the content has slid in. */
  onDidPresent?: () => void
  onWillDismiss?: () => void
  /** Called when the layer has left the page, even if its owner was unmounted. */
  onDidDismiss?: () => void
}

export interface UIModalProps extends LayerCallbacks {
  isOpen: boolean
  /** Called on a tap outside the content, if `backdropDismiss` allows it. */
  close?: () => void
  showBackdrop?: boolean
  backdropDismiss?: boolean
  isAnimated?: boolean
  /** How the content looks on its way from 0, closed, to 1, open. By default, it comes from below the screen. */
  look?: (position: number) => Look
  modalRootClassName?: string
  /** Without it, the content fills the layer. */
  modalContentClassName?: string
  /** Whether the content hides everything beneath it. */
  isFullScreen?: boolean
  onEscape?: () => void
  children: ReactNode
}

/** A layer over the whole app whose content slides up from below. */
export const UIModal = (props: UIModalProps) => (
  <UIFadeInOut isOpen={props.isOpen} springConfig={MODAL_SPRING_CONFIG}>
    <AppRootPortal>
      <Layer {...props} />
    </AppRootPortal>
  </UIFadeInOut>
)

/** Moves by the height of the layer, so that the content comes from below the screen wherever it is placed. */
const rise = (position: number) => ({ transform: `translateY(${(1 - position) * 100}%)` })

/** React events pass through portals: a tap in a dialog must not reach the components around its owner. */
const keepInside = (event: SyntheticEvent) => event.stopPropagation()

function Layer({
  isOpen,
  close,
  showBackdrop = true,
  backdropDismiss = false,
  isAnimated = true,
  look = rise,
  modalRootClassName,
  modalContentClassName,
  isFullScreen = !modalContentClassName,
  onEscape,
  children,
  ...callbacks
}: UIModalProps) {
  const titleId = useId()
  const layer = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const hasPresented = useRef(false)

  const track = useMotion<HTMLDivElement>(isOpen, look, {
    motion: isAnimated ? MODAL_SPRING_CONFIG : NO_ANIMATION,
    onRest(isShown) {
      hasPresented.current = isShown
      if (isShown) callbacks.onDidPresent?.()
    },
  })
  const getLevel = useModalLayer(layer, content, {
    isOpen,
    onEscape,
    kind: isFullScreen ? 'pane' : 'card',
    isDimming: showBackdrop,
  })
  // A closing layer still takes taps for a moment, so that a double tap doesn't reach the page beneath.
  const takesTaps = usePresence(isOpen, TRANSITION_DELAY_MS)

  const announce = useEffectEvent(() => (isOpen ? callbacks.onWillPresent?.() : callbacks.onWillDismiss?.()))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening and closing is announced once
  useEffect(() => void announce(), [isOpen])
  const announceEnd = useEffectEvent(() => callbacks.onDidDismiss?.())
  useEffect(() => () => announceEnd(), [])

  const tapBeside = () => {
    if (isOpen && hasPresented.current && backdropDismiss) close?.()
  }

  return (
    <div ref={layer} className={classNames(styles.layer, !takesTaps && styles.gone, modalRootClassName)}>
      {showBackdrop && <UIBackdrop isOpen={isOpen} isInvisible onClick={tapBeside} />}
      <div ref={track} className={classNames(styles.track, !isOpen && !isFullScreen && styles.leaving)}>
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: a click is only stopped here */}
        <div
          ref={content}
          role="dialog"
          aria-modal
          aria-labelledby={titleId}
          tabIndex={-1}
          inert={!isOpen}
          className={classNames(styles.content, modalContentClassName || styles.full)}
          onClick={keepInside}
          onMouseDown={keepInside}
          onTouchStart={keepInside}
        >
          <LayerLevelContext value={getLevel}>
            <IsLayerOpenContext value={isOpen}>
              <DialogTitleIdContext value={titleId}>{children}</DialogTitleIdContext>
            </IsLayerOpenContext>
          </LayerLevelContext>
        </div>
      </div>
    </div>
  )
}
