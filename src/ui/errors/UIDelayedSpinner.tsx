import { useLayoutEffect, useState } from 'react'
import { classNames } from '../classNames'
import { TRANSITION_DELAY_MS } from '../motion/springs'
import { UISpinner } from '../text/UISpinner'
import styles from './UIDelayedSpinner.module.css'

/** When the spinner that was just unmounted was due to appear. A spinner that replaces it takes over this time. */
let dueBefore: number | undefined

interface Props {
  /** 0 shows the spinner at once. */
  delayMs?: number
  className?: string
}

/**
 * Shows a spinner while something loads, but only after a delay, as it would just flash during a short load. A spinner
 * that replaces another one continues its delay: to the person they are the same.
 */
export function UIDelayedSpinner({ delayMs = TRANSITION_DELAY_MS, className }: Props) {
  const [isShown, setIsShown] = useState(delayMs === 0)

  useLayoutEffect(() => {
    const due = dueBefore ?? Date.now() + delayMs
    const show = () => setIsShown(true)
    if (due <= Date.now()) show()
    const timer = setTimeout(show, due - Date.now())
    return () => {
      clearTimeout(timer)
      dueBefore = due
      queueMicrotask(() => {
        dueBefore = undefined
      })
    }
  }, [delayMs])

  return isShown ? (
    <div className={classNames(styles.fill, className)} aria-busy>
      <UISpinner size={48} color="dark" />
    </div>
  ) : null
}
