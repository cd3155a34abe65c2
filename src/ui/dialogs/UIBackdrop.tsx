import type { MouseEvent } from 'react'
import { classNames } from '../classNames'
import { UIFadeTransition } from '../motion/UIFadeTransition'
import styles from './UIBackdrop.module.css'

interface Props {
  isOpen: boolean
  isInvisible?: boolean
  cssClass?: string
  onClick?: (event: MouseEvent) => void
}

/** Dims what is behind a layer, and catches the taps outside it. */
export function UIBackdrop({ isOpen, isInvisible, cssClass, onClick }: Props) {
  const takeClick = (event: MouseEvent) => {
    event.preventDefault()
    event.stopPropagation()
    onClick?.(event)
  }
  return (
    <UIFadeTransition show={isOpen} className={classNames(styles.backdrop, cssClass)}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: by keyboard, Escape does what a tap does here */}
      <div
        role="presentation"
        className={classNames(styles.surface, !isInvisible && styles.dimmed)}
        onClick={takeClick}
      />
    </UIFadeTransition>
  )
}
