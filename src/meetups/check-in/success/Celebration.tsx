import { type ComponentProps, Fragment } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CHECKMARK_CIRCLE_ANIMATION } from '@/ui/animations/CHECKMARK_CIRCLE_ANIMATION'
import { CONFETTI_START_ANIMATION } from '@/ui/animations/CONFETTI_START_ANIMATION'
import { VectorAnimationPlayer } from '@/ui/animations/VectorAnimationPlayer'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './Celebration.module.css'

type TextLook = Pick<ComponentProps<typeof UIText>, 'variant' | 'weight' | 'color'>

export interface RewardProps {
  /** Whether there is a promo code for the person. */
  hasPasscode: boolean
  /** Whether the person gets the reward in the game instead. */
  showMrlRewardsUI: boolean
}

interface Props extends RewardProps {
  titleLook: TextLook
  textLook: TextLook
  /** The space between the texts, in pixels. */
  gap: number
}

/** The check mark and texts after a check-in, with confetti over the whole view. */
export function Celebration({ hasPasscode, showMrlRewardsUI, titleLook, textLook, gap }: Props) {
  const { t } = useTranslation()
  const texts = (
    [
      showMrlRewardsUI && 'RETURN_TO_THE_GAME_TO_SEE_YOUR_REWARD',
      hasPasscode && !showMrlRewardsUI && 'CHECK_IN_REWARD_DESCRIPTION',
      'ENJOY_THE_MEETUP_EXCLAMATION',
    ] as const
  ).filter((text) => text !== false)
  return (
    <>
      <VectorAnimationPlayer data={CONFETTI_START_ANIMATION} className={styles.confetti} />
      <VectorAnimationPlayer data={CHECKMARK_CIRCLE_ANIMATION} isSharp className={styles.checkMark} />
      <UISpacer h={gap} />
      <DialogTitle {...titleLook}>{t('YOUVE_CHECKED_IN_EXCLAMATION')}</DialogTitle>
      {texts.map((text) => (
        <Fragment key={text}>
          <UISpacer h={gap} />
          <UIText {...textLook}>{t(text)}</UIText>
        </Fragment>
      ))}
    </>
  )
}
