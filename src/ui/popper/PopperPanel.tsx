import {
  arrow,
  autoUpdate,
  flip,
  hide,
  offset,
  type Placement,
  type Side,
  shift,
  useFloating,
} from '@floating-ui/react-dom'
import { type ReactNode, type SyntheticEvent, useContext, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { LayerLevelContext } from '@/core/navigation/back/LayerLevelContext'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { classNames } from '../classNames'
import { UIBackdrop } from '../dialogs/UIBackdrop'
import { useModalLayer } from '../layers/useModalLayer'
import { fade } from '../motion/fade'
import { MODAL_SPRING_CONFIG } from '../motion/springs'
import { useMotion } from '../motion/useMotion'
import styles from './PopperPanel.module.css'
import { useClickAway } from './useClickAway'

export interface PopperPanelProps {
  isOpen: boolean
  anchor: HTMLElement
  renderPopperContent: () => ReactNode
  /** The side of the anchor on which the panel is placed, unless there is more room on the other one. */
  placement?: Placement
  showArrow?: boolean
  /** Between the anchor and the panel, in px. */
  gap?: number
  /** Makes the rest of the app inert until the panel is closed. */
  isModal?: boolean
  onClickPopperContent?: () => void
  /** Called on a tap outside the panel, on Escape and on a back press. */
  onClickAway?: () => void
  /** Where the panel is mounted. In a dialog, pass an element of that dialog: everything else is hidden. */
  container?: HTMLElement | null
  popperRootClassName?: string
  popperContentClassName?: string
}

const ARROW_GAP = 16
/** Between the panel and the edges of the screen. */
const EDGE_GAP = 16
/** Moves the arrow out of the panel by half of its size. */
const ARROW_OFFSET = -8

const FACING_SIDE: Record<Side, Side> = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' }

export default function PopperPanel({
  isOpen,
  anchor,
  renderPopperContent,
  placement = 'top',
  showArrow = false,
  gap = showArrow ? ARROW_GAP : 0,
  isModal = false,
  onClickPopperContent,
  onClickAway,
  container,
  popperRootClassName,
  popperContentClassName,
}: PopperPanelProps) {
  const [floating, setFloating] = useState<HTMLElement | null>(null)
  const arrowRef = useRef<HTMLDivElement>(null)
  const layer = useRef<HTMLDivElement>(null)
  const panel = useMotion<HTMLDivElement>(isOpen, fade, { motion: MODAL_SPRING_CONFIG })

  const position = useFloating({
    elements: { reference: anchor, floating },
    strategy: 'fixed',
    placement,
    middleware: [
      offset(gap),
      flip({ padding: EDGE_GAP }),
      shift({ padding: EDGE_GAP }),
      // At the end of the anchor, the arrow stays clear of the panel's round corner.
      showArrow && arrow({ element: arrowRef, padding: placement.includes('-') ? 8 : 0 }),
      hide(),
    ],
    whileElementsMounted: autoUpdate,
  })
  const { arrow: arrowPlace, hide: visibility } = position.middlewareData
  const side = position.placement.split('-')[0] as Side

  const canClose = isOpen && onClickAway !== undefined
  const close = () => onClickAway?.()
  const getOwnLevel = useModalLayer(layer, panel, {
    isOpen: isOpen && isModal,
    onEscape: simulateIonBackEvent,
  })
  const getPageLevel = useContext(LayerLevelContext)
  useClickAway(canClose && !isModal, [anchor, floating], close)

  const takeTap = (event: SyntheticEvent) => {
    event.stopPropagation()
    onClickPopperContent?.()
  }

  return createPortal(
    <LayerLevelContext value={isModal ? getOwnLevel : getPageLevel}>
      <div ref={layer} className={classNames(styles.root, isModal && styles.modal, popperRootClassName)}>
        <HardwareBackRegistrar
          isActive={canClose}
          priority={HARDWARE_BACK_PRIORITIES.dialogs}
          onHardwareBack={close}
        />
        {isModal && <UIBackdrop isOpen={isOpen} isInvisible onClick={close} />}
        <div
          ref={setFloating}
          className={styles.floating}
          style={{
            ...position.floatingStyles,
            visibility: visibility?.referenceHidden ? 'hidden' : undefined,
          }}
        >
          {/* biome-ignore lint/a11y/noStaticElementInteractions: the elements inside are for the keyboard */}
          <div
            ref={panel}
            role="presentation"
            tabIndex={isModal ? -1 : undefined}
            inert={!isOpen}
            className={styles.panel}
            onClick={takeTap}
          >
            {showArrow && (
              <div
                ref={arrowRef}
                className={styles.arrow}
                style={{ left: arrowPlace?.x, top: arrowPlace?.y, [FACING_SIDE[side]]: ARROW_OFFSET }}
                data-popper-arrow
              />
            )}
            <div className={classNames(styles.content, popperContentClassName)}>{renderPopperContent()}</div>
          </div>
        </div>
      </div>
    </LayerLevelContext>,
    container ?? document.body,
  )
}
