import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '../classNames'
import styles from './StepIndicator.module.css'

interface Props {
  steps: number
  /** Counted from 1. If there is no such step, none is marked. */
  currentStep: number
  /** In pixels. */
  stepWidth?: number
}

/** A row of bars that shows how far somebody has got. */
export function StepIndicator({ steps, currentStep, stepWidth = 40 }: Props) {
  const { t } = useTranslation()
  const numbers = Array.from({ length: steps }, (_, index) => index + 1)
  const isUnderWay = numbers.includes(currentStep)
  return (
    <div
      role="img"
      aria-label={t('STEP_OF_TOTAL', { step: currentStep, total: steps })}
      aria-hidden={!isUnderWay}
      className={styles.steps}
    >
      {numbers.map((step) => (
        <div
          key={step}
          className={classNames(styles.step, step === currentStep && styles.current)}
          style={{ width: stepWidth }}
        />
      ))}
    </div>
  )
}
