import { useEffect, useLayoutEffect, useState } from 'react'
import { classNames } from '../classNames'
import { TRANSITION_DELAY_MS } from '../motion/springs'
import { UISpinner } from '../text/UISpinner'
import styles from './UIDelayedSpinner.module.css'

/** While a spinner leaves the page, and what comes next takes its place. */
let isPassingOn = false

interface Props {
  /** 0 shows the spinner at once. */
  delayMs?: number
  className?: string
}

/**
 * Stands in for what is loading, but not for a load so short that the spinner would only flash. One that follows
 * another shows at once: to the person they are the same.
 */
export function UIDelayedSpinner({ delayMs = TRANSITION_DELAY_MS, className }: Props) {
  const [isShown, setIsShown] = useState(delayMs === 0)

  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), delayMs)
    return () => clearTimeout(timer)
  }, [delayMs])

  useLayoutEffect(() => {
    if (!isShown) {
      if (isPassingOn) setIsShown(true)
      return
    }
    return () => {
      isPassingOn = true
      queueMicrotask(() => {
        isPassingOn = false
      })
    }
  }, [isShown])

  return isShown ? (
    <div className={classNames(styles.fill, className)} aria-busy>
      <UISpinner size={48} color="dark" />
    </div>
  ) : null
}
