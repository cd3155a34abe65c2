import type { ReactNode } from 'react'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { UIImage } from '@/ui/images/UIImage'
import { StepIndicator } from '@/ui/steps/StepIndicator'
import { UIText } from '@/ui/text/UIText'
import styles from './TeamUpScreen.module.css'

const LOGO = { ...QUILLMAR_LOGO_IMAGE, width: 56, height: 56 }

interface Props {
  /** How far the person has come, of three. */
  step: number
  /** Stands above the card. */
  note?: string
  /** What the card shows. */
  children: ReactNode
}

/** One of the screens between the start and the raid: a card, and how far it still is. */
export const TeamUpScreen = ({ step, note, children }: Props) => (
  <div className={styles.screen}>
    <UIImage src={LOGO} alt="" />
    {note && (
      <UIText color="medium" className={styles.note}>
        {note}
      </UIText>
    )}
    <section className={styles.card}>{children}</section>
    <StepIndicator steps={3} currentStep={step} />
  </div>
)
