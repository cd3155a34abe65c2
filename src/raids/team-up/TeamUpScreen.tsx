import type { ReactNode } from 'react'
import { StepIndicator } from '@/ui/steps/StepIndicator'
import { UIText } from '@/ui/text/UIText'
import { startAtTop } from './startAtTop'
import styles from './TeamUpScreen.module.css'

interface Props {
  /** How far the person has come, from 1 to 3. */
  step: number
  /** Shown above the card. */
  note?: string
  /** What the card shows. */
  children: ReactNode
}

/** One of the screens between the start and the raid: a card, and the person's progress. */
export const TeamUpScreen = ({ step, note, children }: Props) => (
  <div ref={startAtTop} tabIndex={-1} className={styles.screen}>
    {note && (
      <UIText color="medium" className={styles.note}>
        {note}
      </UIText>
    )}
    <section className={styles.card}>{children}</section>
    <StepIndicator steps={3} currentStep={step} />
  </div>
)
