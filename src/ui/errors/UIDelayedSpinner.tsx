import { useEffect, useState } from 'react'
import { classNames } from '../classNames'
import { TRANSITION_DELAY_MS } from '../motion/springs'
import { UISpinner } from '../text/UISpinner'
import styles from './UIDelayedSpinner.module.css'

interface Props {
  /** 0 shows the spinner at once. */
  delayMs?: number
  className?: string
}

/** Stands in for what is loading, but not for a load so short that the spinner would only flash. */
export function UIDelayedSpinner({ delayMs = TRANSITION_DELAY_MS, className }: Props) {
  const [isShown, setIsShown] = useState(delayMs === 0)

  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), delayMs)
    return () => clearTimeout(timer)
  }, [delayMs])

  return isShown ? (
    <div className={classNames(styles.fill, className)} aria-busy>
      <UISpinner size={48} color="dark" />
    </div>
  ) : null
}
