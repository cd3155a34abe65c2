import informationCircle from 'ionicons/svg/information-circle-outline.svg?raw'
import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UITooltip } from '@/ui/popper/UITooltip'
import styles from './RaidPickerHeading.module.css'

/** A tap on its icon explains why some raids are missing. */
export function RaidPickerHeading() {
  const { t } = useTranslation()
  const [isInfoOpen, setIsInfoOpen] = useState(false)
  const [heading, setHeading] = useState<HTMLElement | null>(null)
  return (
    <div ref={setHeading} className={styles.heading}>
      <DialogTitle variant="h2" weight="extraBold">
        {t('SELECT_RAID_TO_HOST')}
      </DialogTitle>
      <UITooltip
        isOpen={isInfoOpen}
        backgroundColor="dark"
        container={heading}
        tooltipContent={t('ONLY_SHOWING_HIGHER_TIER_RAIDS_WITH_SUFFICIENT_TIME_REMAINING')}
        onClick={() => setIsInfoOpen(false)}
      >
        <UIIconButton
          icon={informationCircle}
          size={20}
          color="medium"
          aria-label={t('LEARN_MORE')}
          onClick={() => setIsInfoOpen(!isInfoOpen)}
        />
      </UITooltip>
    </div>
  )
}
