import {
  type FocusEvent,
  type ReactNode,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { debugLog } from '@/core/config/build'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { LayerLevelContext } from '@/core/navigation/back/LayerLevelContext'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { classNames } from '../classNames'
import { DialogTitleIdContext } from '../dialogs/DialogTitle'
import { UIBackdrop } from '../dialogs/UIBackdrop'
import { usePan } from '../gestures/usePan'
import { AppRootPortal } from '../layers/AppRootPortal'
import { GlobalDismissListener } from '../layers/GlobalDismissListener'
import { IsLayerOpenContext } from '../layers/IsLayerOpenContext'
import { useModalLayer } from '../layers/useModalLayer'
import { AnimatedElement } from '../motion/AnimatedElement'
import { MODAL_SPRING_CONFIG } from '../motion/springs'
import { UIFadeInOut } from '../motion/UIFadeInOut'
import {
  DEFAULT_DRAWER_CONFIG,
  type DrawerConfig,
  getDrawerHeight,
  nextDrawerState,
  type PanDistanceConfig,
  shouldScrollContent,
  type UIDrawerState,
} from './drawerRules'
import { findScrollElement } from './findScrollElement'
import { KEEPS_DRAWER_STILL_ATTRIBUTE } from './KEEPS_DRAWER_STILL'
import styles from './UIDrawer.module.css'

interface DrawerContent {
  isExpanded: boolean
  drawerState: UIDrawerState
}

export interface UIDrawerProps {
  /** Only the owner closes the drawer. Gestures and taps just collapse it, see `onWillCollapse`. */
  isOpen: boolean
  /** Applied at each opening, and whenever it changes. */
  initialState?: UIDrawerState
  drawerConfig?: Partial<DrawerConfig>
  /** With this, even a short pull from "collapsed" leads to "expanded" instead of "initial". */
  useBinaryStates?: boolean
  panDistanceConfig?: Partial<PanDistanceConfig>
  /** "invisible" doesn't dim the page, but still catches the taps outside the drawer. */
  showBackdrop?: boolean | 'invisible'
  backdropClassName?: string
  drawerRootClassName?: string
  gesturesEnabled?: boolean
  /** Whether the content scrolls while the drawer is expanded. */
  contentScrollable?: boolean
  contentScrollToTopIfCollapse?: boolean
  hideHandle?: boolean
  /** How many pixels taller than usual the strip for pulling the drawer is. */
  scrubberOffsetPx?: number
  removeBorderRadiusWhenExpanded?: boolean
  /** Back presses call `close`. Needs a priority. */
  enableHardwareBack?: boolean
  hardwareBackPriority?: number
  /** Also called when the app closes all dialogs to open another page by itself. */
  close?: () => void
  onWillDismiss?: () => void
  onDidDismiss?: () => void
  onWillCollapse?: () => void
  onDidCollapse?: () => void
  children?: ReactNode | ((content: DrawerContent) => ReactNode)
}

/**
 * A sheet at the bottom of the screen that a finger pulls up and pushes down. Its heading is a `DialogTitle`. Without a
 * backdrop, and while it is collapsed, people can still use the page beside it.
 */
export const UIDrawer = (props: UIDrawerProps) => (
  <UIFadeInOut isOpen={props.isOpen}>
    <AppRootPortal>
      <Drawer {...props} />
    </AppRootPortal>
  </UIFadeInOut>
)

const STRIP_OVERLAP_PX = 12
const CONTENT_PADDING_PX = 10

const rise = (height: number) => ({ transform: `translateY(${-height}px)` })

function Drawer({
  isOpen,
  initialState,
  drawerConfig,
  useBinaryStates,
  panDistanceConfig,
  showBackdrop = true,
  backdropClassName,
  drawerRootClassName,
  gesturesEnabled = true,
  contentScrollable,
  contentScrollToTopIfCollapse,
  hideHandle,
  scrubberOffsetPx = 0,
  removeBorderRadiusWhenExpanded,
  enableHardwareBack,
  hardwareBackPriority,
  close,
  children,
  ...callbacks
}: UIDrawerProps) {
  const { t } = useTranslation()
  const titleId = useId()
  const layer = useRef<HTMLDivElement>(null)
  const sheet = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const animated = useRef<AnimatedElement>(null)
  /** The sheet's visible height when a finger took hold of it. Undefined while none does. */
  const heldFrom = useRef<number>(undefined)

  const [drawerState, setDrawerState] = useState(initialState ?? 'initial')
  const [asked, setAsked] = useState({ isOpen, initialState })
  if (asked.isOpen !== isOpen || asked.initialState !== initialState) {
    setAsked({ isOpen, initialState })
    if (isOpen && (initialState || !asked.isOpen)) setDrawerState(initialState ?? 'initial')
  }

  const config = { ...DEFAULT_DRAWER_CONFIG, ...drawerConfig }
  const getHeight = (state: UIDrawerState) => getDrawerHeight(config[state], layer.current)
  const stripHeight = Math.max(STRIP_OVERLAP_PX, STRIP_OVERLAP_PX + scrubberOffsetPx + CONTENT_PADDING_PX)
  const isExpanded = drawerState === 'expanded'
  /** Whether the drawer is at its full height. Some drawers already are in "initial". */
  const isFull = isExpanded || (drawerState === 'initial' && config.initial === config.expanded)

  const changeState = (next: UIDrawerState) => {
    if (next === drawerState) return
    if (drawerState === 'expanded' && next === 'initial') {
      debugLog(
        'UIDrawer does not allow transition from expanded to initial! Expanded state can only move to collapsed.',
      )
      return
    }
    debugLog(`Changing drawer state from: ${drawerState} to: ${next}`)
    setDrawerState(next)
  }

  const announce = useEffectEvent((name: keyof typeof callbacks) => {
    debugLog(name)
    callbacks[name]?.()
  })

  const holdFrom = (height?: number) => {
    heldFrom.current = height
    sheet.current!.toggleAttribute('data-held', height !== undefined)
  }

  const lastSettled = useRef({ isOpen: false, drawerState })
  const settle = useEffectEvent(() => {
    const last = lastSettled.current
    const isNews = last.isOpen !== isOpen || last.drawerState !== drawerState
    lastSettled.current = { isOpen, drawerState }
    animated.current ??= new AnimatedElement(sheet.current!, rise, -stripHeight)
    const move = (height: number, onEnd?: (hasArrived: boolean) => void) =>
      animated.current!.moveTo(height, { motion: MODAL_SPRING_CONFIG, onEnd })
    holdFrom(undefined)

    if (!isOpen) {
      if (!isNews) return
      announce('onWillDismiss')
      move(-stripHeight, (hasArrived) => hasArrived && announce('onDidDismiss'))
      return
    }
    sheet.current!.style.height = `${getHeight('expanded')}px`
    if (!isNews || drawerState !== 'collapsed') {
      move(getHeight(drawerState))
      return
    }
    if (contentScrollToTopIfCollapse) content.current!.scrollTop = 0
    announce('onWillCollapse')
    move(getHeight('collapsed'), () => announce('onDidCollapse'))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the drawer moves when its state or its sizes change
  useLayoutEffect(
    () => settle(),
    [isOpen, drawerState, config[drawerState], config.expanded, gesturesEnabled],
  )
  useLayoutEffect(() => () => animated.current?.stop(), [])

  const follow = useEffectEvent(() => {
    sheet.current!.style.height = `${getHeight('expanded')}px`
    if (isOpen && heldFrom.current === undefined) animated.current!.jumpTo(getHeight(drawerState))
  })
  useLayoutEffect(() => {
    let height = layer.current!.clientHeight
    const observer = new ResizeObserver(() => {
      if (layer.current!.clientHeight === height) return
      height = layer.current!.clientHeight
      follow()
    })
    observer.observe(layer.current!)
    return () => observer.disconnect()
  }, [])

  usePan(sheet, {
    gestureName: 'ui-drawer-gesture',
    direction: 'y',
    isEnabled: gesturesEnabled && isOpen,
    onStart({ deltaY, event }) {
      const touched = event.target as Element
      if (touched.closest(`[${KEEPS_DRAWER_STILL_ATTRIBUTE}]`)) return false
      const scroller = findScrollElement(touched, sheet.current!)
      if (scroller && shouldScrollContent(deltaY, scroller.scrollTop, isFull ? 'expanded' : drawerState))
        return false
      animated.current!.stop()
      holdFrom(animated.current!.value)
    },
    onMove({ deltaY }) {
      if (heldFrom.current === undefined) return
      animated.current!.jumpTo(Math.min(heldFrom.current - deltaY, getHeight('expanded')))
    },
    onEnd({ deltaY }) {
      if (heldFrom.current === undefined) return
      holdFrom(undefined)
      const next = nextDrawerState(drawerState, deltaY, config, useBinaryStates, panDistanceConfig)
      if (next !== drawerState) changeState(next)
      else animated.current!.moveTo(getHeight(drawerState), { motion: MODAL_SPRING_CONFIG })
    },
  })

  const closesOnBack = Boolean(enableHardwareBack && hardwareBackPriority && close)
  const isModal = isOpen && showBackdrop !== false && drawerState !== 'collapsed'
  const getLevel = useModalLayer(layer, sheet, {
    isOpen,
    kind: 'pane',
    isModal,
    isDimming: isModal && showBackdrop === true,
    onEscape: () => (closesOnBack ? simulateIonBackEvent() : changeState('collapsed')),
  })

  /** Expands the drawer when the keyboard moves the focus to something below the edge of the screen. */
  const showFocused = ({ target, currentTarget }: FocusEvent) => {
    if (!currentTarget.contains(target) || !target.matches(':focus-visible')) return
    const { bottom } = target.getBoundingClientRect()
    if (bottom - sheet.current!.getBoundingClientRect().top > getHeight(drawerState)) changeState('expanded')
  }

  return (
    <div ref={layer} className={styles.layer}>
      <GlobalDismissListener isActive={isOpen} onGlobalDismissEvent={() => close?.()} />
      <UIBackdrop
        isOpen={isModal}
        isInvisible
        cssClass={classNames(styles.backdrop, backdropClassName)}
        onClick={() => changeState('collapsed')}
      />
      <div className={classNames(styles.root, drawerRootClassName)} inert={!isOpen}>
        <div
          ref={sheet}
          role="dialog"
          aria-modal={isModal}
          aria-labelledby={titleId}
          tabIndex={-1}
          className={classNames(styles.sheet, isExpanded && removeBorderRadiusWhenExpanded && styles.square)}
        >
          {!hideHandle && (
            <button
              type="button"
              className={styles.strip}
              style={{ height: stripHeight, top: CONTENT_PADDING_PX - stripHeight }}
              aria-label={t('SHOW_MORE')}
              aria-expanded={isFull}
              onClick={() => changeState(isFull ? 'collapsed' : 'expanded')}
            />
          )}
          <div className={styles.card}>
            {/* biome-ignore lint/a11y/noStaticElementInteractions: the elements inside are for the keyboard */}
            <div
              ref={content}
              className={classNames(styles.content, isFull && contentScrollable && styles.scrollable)}
              inert={drawerState === 'collapsed' && config.collapsed === 0}
              onFocus={showFocused}
            >
              <LayerLevelContext value={getLevel}>
                {closesOnBack && (
                  <HardwareBackRegistrar
                    isActive={isOpen}
                    priority={hardwareBackPriority!}
                    onHardwareBack={() => close!()}
                  />
                )}
                <IsLayerOpenContext value={isOpen}>
                  <DialogTitleIdContext value={titleId}>
                    {typeof children === 'function' ? children({ isExpanded, drawerState }) : children}
                  </DialogTitleIdContext>
                </IsLayerOpenContext>
              </LayerLevelContext>
            </div>
          </div>
        </div>
      </div>
    </div>
  )
}
