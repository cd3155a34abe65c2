import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TimeMs } from '@/core/time/TimeMs'
import { ScreenReaderText } from '@/ui/text/ScreenReaderText'
import { UIText } from '@/ui/text/UIText'
import styles from './CountdownRing.module.css'
import { ANSWER_WINDOW_MS } from './getAnswerDeadline'
import { getSecondsLeft } from './getSecondsLeft'
import { useRerenderIn } from './useRerenderIn'

/** The seconds left at which screen readers say so, and for how many seconds that text stays. */
const SPOKEN_AT = [30, 10]
const SPOKEN_FOR = 3

const CIRCLE = { cx: 14, cy: 14, r: 12, pathLength: ANSWER_WINDOW_MS / TimeMs.SECOND }

interface Props {
  /** In epoch milliseconds, at most a minute away. */
  deadline: number
  /** Called a second after the ring has reached 0. */
  onFinish: () => void
}

/** The seconds left to answer, in a ring that closes as they pass. */
export function CountdownRing({ deadline, onFinish }: Props) {
  const { t } = useTranslation()
  const secondsLeft = getSecondsLeft(deadline)
  const isOver = secondsLeft === 0
  useRerenderIn(isOver ? null : ((deadline - Date.now()) % TimeMs.SECOND) + 1)

  const finish = useEffectEvent(onFinish)
  useEffect(() => {
    if (!isOver) return
    const timer = setTimeout(() => finish(), TimeMs.SECOND)
    return () => clearTimeout(timer)
  }, [isOver])

  const spoken = SPOKEN_AT.find((seconds) => seconds >= secondsLeft && seconds - SPOKEN_FOR < secondsLeft)
  return (
    <div className={styles.ring}>
      <svg viewBox="0 0 28 28" aria-hidden>
        <circle {...CIRCLE} className={styles.track} />
        <circle
          {...CIRCLE}
          className={styles.passed}
          strokeDasharray={CIRCLE.pathLength}
          strokeDashoffset={secondsLeft}
        />
      </svg>
      <div role="timer" aria-label={t('SECONDS_LEFT', { count: secondsLeft })}>
        <UIText variant="h6" weight="bold">
          {secondsLeft}
        </UIText>
      </div>
      <ScreenReaderText role="status">{spoken && t('SECONDS_LEFT', { count: spoken })}</ScreenReaderText>
    </div>
  )
}
