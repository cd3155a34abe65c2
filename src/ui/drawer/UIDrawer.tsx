import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { debugLog } from '@/core/config/build'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { classNames } from '../classNames'
import { UIBackdrop } from '../dialogs/UIBackdrop'
import { usePan } from '../gestures/usePan'
import { AppRootPortal } from '../layers/AppRootPortal'
import { useModalLayer } from '../layers/useModalLayer'
import { Mover } from '../motion/Mover'
import { MODAL_SPRING_CONFIG } from '../motion/springs'
import { UIFadeInOut } from '../motion/UIFadeInOut'
import {
  DEFAULT_DRAWER_CONFIG,
  type DrawerConfig,
  getDrawerHeight,
  isForContent,
  nextDrawerState,
  type PanDistanceConfig,
  type UIDrawerState,
} from './drawerRules'
import { findScrollElement } from './findScrollElement'
import styles from './UIDrawer.module.css'

interface DrawerContent {
  isExpanded: boolean
  drawerState: UIDrawerState
}

export interface UIDrawerProps {
  /** It never closes itself: it collapses, and says so. */
  isOpen: boolean
  /** Taken at each opening, and whenever it changes. */
  initialState?: UIDrawerState
  drawerConfig?: Partial<DrawerConfig>
  /** A short way up from "collapsed" leads to "expanded", too. */
  useBinaryStates?: boolean
  panDistanceConfig?: Partial<PanDistanceConfig>
  /** An invisible one still takes the taps beside the drawer. */
  showBackdrop?: boolean | 'invisible'
  backdropClassName?: string
  drawerRootClassName?: string
  gesturesEnabled?: boolean
  /** While the drawer is expanded. */
  contentScrollable?: boolean
  contentScrollToTopIfCollapse?: boolean
  hideHandle?: boolean
  /** Raises the strip by which the drawer can be pulled. */
  scrubberOffsetPx?: number
  removeBorderRadiusWhenExpanded?: boolean
  /** Back presses call `close`. Needs a priority. */
  enableHardwareBack?: boolean
  hardwareBackPriority?: number
  close?: () => void
  onWillDismiss?: () => void
  onDidDismiss?: () => void
  onWillCollapse?: () => void
  onDidCollapse?: () => void
  children?: ReactNode | ((content: DrawerContent) => ReactNode)
}

/** A sheet at the bottom of the screen that a finger pulls up and pushes down. */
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
  initialState = 'initial',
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
  const layer = useRef<HTMLDivElement>(null)
  const sheet = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const mover = useRef<Mover>(null)
  const caughtAt = useRef(0)
  const isDragged = useRef(false)

  const [drawerState, setDrawerState] = useState(initialState)
  const [opening, setOpening] = useState({ isOpen, initialState })
  if (opening.isOpen !== isOpen || opening.initialState !== initialState) {
    setOpening({ isOpen, initialState })
    if (isOpen) setDrawerState(initialState)
  }

  const config = { ...DEFAULT_DRAWER_CONFIG, ...drawerConfig }
  const getHeight = (state: UIDrawerState) => getDrawerHeight(config[state], layer.current)
  const stripHeight = Math.max(STRIP_OVERLAP_PX, STRIP_OVERLAP_PX + scrubberOffsetPx + CONTENT_PADDING_PX)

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

  const announce = (name: keyof typeof callbacks) => {
    debugLog(name)
    callbacks[name]?.()
  }

  const settle = useEffectEvent(() => {
    mover.current ??= new Mover(sheet.current!, rise, -stripHeight)
    const move = (height: number, onEnd?: (hasArrived: boolean) => void) =>
      mover.current!.moveTo(height, { motion: MODAL_SPRING_CONFIG, onEnd })
    if (!isOpen) {
      announce('onWillDismiss')
      move(-stripHeight, (hasArrived) => hasArrived && announce('onDidDismiss'))
      return
    }
    sheet.current!.style.height = `${getHeight('expanded')}px`
    if (drawerState !== 'collapsed') {
      content.current!.style.overflow = ''
      move(getHeight(drawerState))
      return
    }
    if (contentScrollToTopIfCollapse) content.current!.scrollTop = 0
    announce('onWillCollapse')
    move(getHeight('collapsed'), () => announce('onDidCollapse'))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when it opens, closes or changes its state
  useLayoutEffect(() => settle(), [isOpen, drawerState])

  const follow = useEffectEvent(() => {
    sheet.current!.style.height = `${getHeight('expanded')}px`
    if (isOpen) mover.current!.jumpTo(getHeight(drawerState))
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
      const scrollTop = findScrollElement(event.target as Element)?.scrollTop ?? 0
      if (isForContent(deltaY, scrollTop, drawerState)) return false
      caughtAt.current = mover.current!.value
      isDragged.current = true
      content.current!.style.overflow = 'hidden'
      return true
    },
    onMove: ({ deltaY }) => mover.current!.jumpTo(Math.min(caughtAt.current - deltaY, getHeight('expanded'))),
    onEnd({ deltaY }) {
      const next = nextDrawerState(drawerState, deltaY, config, useBinaryStates, panDistanceConfig)
      if (next !== drawerState) {
        changeState(next)
        return
      }
      content.current!.style.overflow = ''
      mover.current!.moveTo(getHeight(drawerState), { motion: MODAL_SPRING_CONFIG })
    },
  })

  const closesOnBack = Boolean(enableHardwareBack && hardwareBackPriority && close)
  const isModal = isOpen && showBackdrop !== false && drawerState !== 'collapsed'
  useModalLayer(layer, sheet, {
    isOpen: isModal,
    isDimming: showBackdrop === true,
    onEscape: () => (closesOnBack ? simulateIonBackEvent() : changeState('collapsed')),
  })

  const isExpanded = drawerState === 'expanded'
  /** What a tap on the handle does, as far as a drag has not done it. */
  const step = () => {
    if (isDragged.current) return
    if (isExpanded) changeState('collapsed')
    else changeState(drawerState === 'collapsed' && !useBinaryStates ? 'initial' : 'expanded')
  }

  return (
    <div ref={layer} className={styles.layer}>
      <UIBackdrop
        isOpen={isModal}
        isInvisible
        cssClass={classNames(styles.backdrop, backdropClassName)}
        onClick={() => changeState('collapsed')}
      />
      <div className={classNames(styles.root, drawerRootClassName)} inert={!isOpen}>
        <div
          ref={sheet}
          className={classNames(styles.sheet, isExpanded && removeBorderRadiusWhenExpanded && styles.square)}
          tabIndex={-1}
          onPointerDown={() => {
            isDragged.current = false
          }}
        >
          {!hideHandle && (
            <button
              type="button"
              className={styles.strip}
              style={{ height: stripHeight, top: CONTENT_PADDING_PX - stripHeight }}
              aria-label={t('SHOW_MORE')}
              aria-expanded={isExpanded}
              onClick={step}
            />
          )}
          <div className={styles.card}>
            <div
              ref={content}
              className={classNames(styles.content, isExpanded && contentScrollable && styles.scrollable)}
              inert={drawerState === 'collapsed' && config.collapsed === 0}
            >
              {closesOnBack && (
                <HardwareBackRegistrar
                  isActive={isOpen}
                  priority={hardwareBackPriority!}
                  onHardwareBack={() => close!()}
                />
              )}
              {typeof children === 'function' ? children({ isExpanded, drawerState }) : children}
            </div>
          </div>
        </div>
      </div>
    </div>
  )
}
