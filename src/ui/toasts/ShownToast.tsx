import { type MouseEvent, useEffect, useEffectEvent, useState } from 'react'
import { classNames } from '../classNames'
import { BUTTON_PROPS } from '../menus/BUTTON_PROPS'
import { fade } from '../motion/fade'
import { MODAL_SPRING_CONFIG } from '../motion/springs'
import { useMotion } from '../motion/useMotion'
import type { Toast } from './createToasts'
import styles from './ShownToast.module.css'
import { ToastContent } from './ToastContent'
import { useDragAway } from './useDragAway'

const DEFAULT_DURATION_MS = 5000

const SURFACES = {
  error: 'ion-color ion-color-danger',
  success: 'ion-color ion-color-success',
  feedback: 'ion-color ion-color-dark',
  message: '',
}

const slide = (position: number) => ({ transform: `translateY(${(position - 1) * 100}%)` })

/** A tap on the toast must not take the focus, which would close the phone's keyboard. */
const keepFocus = (event: MouseEvent) => event.preventDefault()

interface Props {
  toast: Toast
  transitionType?: 'fade'
  /** The toast has left the screen. */
  onClosed: () => void
}

/** A toast that appears, and disappears when its time is up or when a person taps it or drags it away. */
export default function ShownToast({ toast, transitionType, onClosed }: Props) {
  const [closed, setClosed] = useState<Toast>()
  // If the same message comes again while the toast is leaving, it is a new object, and the toast comes back.
  const isOpen = toast !== closed
  const track = useMotion<HTMLDivElement>(isOpen, transitionType === 'fade' ? fade : slide, {
    motion: MODAL_SPRING_CONFIG,
    onRest: (isShown) => !isShown && onClosed(),
  })

  const dismiss = () => {
    setClosed(toast)
    toast.onDismiss?.()
  }
  const tap = () => {
    setClosed(toast)
    toast.onClick?.()
  }
  const { isHeld, distance, handlers } = useDragAway(dismiss)

  const duration = toast.duration || DEFAULT_DURATION_MS
  const endTime = useEffectEvent(dismiss)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time begins again when the same is said again
  useEffect(() => {
    if (!isOpen || isHeld) return
    const timer = setTimeout(endTime, duration)
    return () => clearTimeout(timer)
  }, [toast, isOpen, isHeld, duration])

  return (
    <div ref={track} role={toast.kind === 'error' ? 'alert' : undefined} className={styles.track}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a toast that a tap only closes also closes by itself */}
      <div
        role="presentation"
        {...(toast.onClick && BUTTON_PROPS)}
        {...handlers}
        onMouseDown={keepFocus}
        onClick={tap}
        inert={!isOpen}
        className={classNames(styles.toast, SURFACES[toast.kind], !isHeld && styles.free)}
        style={{ transform: `translateY(${distance}px)` }}
      >
        <ToastContent toast={toast} />
      </div>
    </div>
  )
}
