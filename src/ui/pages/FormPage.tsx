import { type ReactNode, type RefObject, useEffect } from 'react'
import { useKeyboardPadding } from '../viewport/useKeyboardPadding'
import styles from './FormPage.module.css'

interface Props {
  ref: RefObject<HTMLDivElement | null>
  children: ReactNode
}

/** A form that fills the height of the screen. The field that somebody writes in stays above the phone's keyboard. */
export function FormPage({ ref, children }: Props) {
  useKeyboardPadding(ref)
  useEffect(() => {
    const visible = window.visualViewport
    if (!visible) return
    const show = () =>
      ref.current?.querySelector(':is(input, textarea):focus')?.scrollIntoView({ block: 'nearest' })
    visible.addEventListener('resize', show)
    return () => visible.removeEventListener('resize', show)
  }, [ref])
  return (
    <div ref={ref} className={styles.page}>
      {children}
    </div>
  )
}
