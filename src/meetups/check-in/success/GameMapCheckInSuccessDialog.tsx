import { useEffect, useEffectEvent, useState } from 'react'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CHECKMARK_ANIMATION } from '@/ui/animations/CHECKMARK_ANIMATION'
import { CONFETTI_ANIMATION } from '@/ui/animations/CONFETTI_ANIMATION'
import { VectorAnimationPlayer } from '@/ui/animations/VectorAnimationPlayer'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { useUIBreakpoint } from '@/ui/viewport/UIBreakpointContext'
import { GoToGameButton } from '../rewards/GoToGameButton'
import styles from './GameMapCheckInSuccessDialog.module.css'

const CONFETTI_DELAY_MS = 500
const SHOWN_MS = 3000

interface Props {
  isDialogOpen: boolean
  onClose: () => void
  onDidDismiss: () => void
}

/**
 * The success message after a check-in on Morletta's own map. It closes by itself, except on phones outside
 * the game, where it has a button that opens the game.
 */
export default function GameMapCheckInSuccessDialog({ isDialogOpen, onClose, onDidDismiss }: Props) {
  const { t } = useTranslation()
  const { isMobile } = useUIBreakpoint()
  const [hasConfetti, setHasConfetti] = useState(false)
  const canOpenGame = isMobile && !isEmbeddedInMrl

  useEffect(() => {
    if (!isDialogOpen) return
    const timer = setTimeout(() => setHasConfetti(true), CONFETTI_DELAY_MS)
    return () => {
      clearTimeout(timer)
      setHasConfetti(false)
    }
  }, [isDialogOpen])

  const endTime = useEffectEvent(() => onClose())
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time starts again when the layout changes
  useEffect(() => {
    if (!isDialogOpen || canOpenGame) return
    const timer = setTimeout(endTime, SHOWN_MS)
    return () => clearTimeout(timer)
  }, [isDialogOpen, canOpenGame, isMobile])

  return (
    <UIDialog
      type={isMobile ? 'drawer' : 'floating-center'}
      isOpen={isDialogOpen}
      close={onClose}
      onDidDismiss={onDidDismiss}
      contentClassName={isMobile ? styles.screen : styles.card}
    >
      <div className={styles.content}>
        <VectorAnimationPlayer data={CHECKMARK_ANIMATION} className={styles.checkMark} />
        {hasConfetti && <VectorAnimationPlayer data={CONFETTI_ANIMATION} className={styles.confetti} />}
        <DialogTitle variant="subtitle" weight="bold">
          {t('YOUVE_CHECKED_IN_TO_THE_MEETUP')}
        </DialogTitle>
        <UISpacer h={40} />
        {canOpenGame && (
          <div className={styles.buttons}>
            <GoToGameButton text="OPEN_MORLETTA" expand="block" onOpenGame={onClose} />
            <UISpacer h={20} />
            <UIButton fill="clear" size="small" onClick={onClose}>
              {t('BACK')}
            </UIButton>
          </div>
        )}
      </div>
    </UIDialog>
  )
}
