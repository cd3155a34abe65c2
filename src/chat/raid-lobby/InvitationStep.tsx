import type { ReactNode } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import type { StaticImage } from '@/ui/images/StaticImage'
import {
  MRL_RAID_BATTLE_IMAGE,
  MRL_RAID_INVITE_IMAGE,
  MRL_RAID_INVITE_SEARCH_IMAGE,
} from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { StepIndicator } from '@/ui/steps/StepIndicator'
import { UIText } from '@/ui/text/UIText'
import styles from './InvitationStep.module.css'

interface Step {
  name: TextKey
  description: TextKey
  picture: StaticImage
}

/** How a host invites others to a raid in Morletta. */
export const INVITATION_STEPS: readonly Step[] = [
  {
    name: 'STEP_1',
    description: 'IN_MORLETTA_TAP_ON_BATTLE_TO_ENTER_THE_RAID_LOBBY',
    picture: MRL_RAID_BATTLE_IMAGE,
  },
  {
    name: 'STEP_2',
    description: 'ONCE_IN_THE_RAID_LOBBY_TAP_ON_THE_INVITE_ICON_BELOW_THE_TRAINER_AVATARS',
    picture: MRL_RAID_INVITE_IMAGE,
  },
  {
    name: 'STEP_3',
    description: 'TAP_ON_THE_SEARCH_BUTTON_AND_PASTE_THE_TRAINER_NAMES_INTO_THE_SEARCH',
    picture: MRL_RAID_INVITE_SEARCH_IMAGE,
  },
]

interface Props {
  /** Counted from 1. */
  number: number
  /** Shown below the step. */
  children: ReactNode
}

/** One step in words and as a picture. On a low screen, the picture stands beside the words. */
export function InvitationStep({ number, children }: Props) {
  const { t } = useTranslation()
  const { name, description, picture } = INVITATION_STEPS[number - 1]!
  return (
    <div className={styles.step}>
      <div className={styles.words}>
        <DialogTitle>{t('HOW_TO_INVITE_TRAINERS_TO_RAID')}</DialogTitle>
        <UIText variant="subtitle2" weight="bold" color="medium" textTransform="uppercase">
          {t(name)}
        </UIText>
        <UIText color="dark">{t(description)}</UIText>
      </div>
      <div className={styles.picture}>
        <UIImage src={picture} />
        <StepIndicator steps={INVITATION_STEPS.length} currentStep={number} />
      </div>
      <div className={styles.controls}>{children}</div>
    </div>
  )
}
