import { useTranslation } from '@/core/i18n/useTranslation'
import { REMOTE_RAID_PASS_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './RemotePassNote.module.css'

const PASS = { ...REMOTE_RAID_PASS_IMAGE, width: 40, height: 40 }

/** Tells people that they are too far from a raid to play it without a remote pass. */
export const RemotePassNote = () => (
  <p className={styles.note}>
    <UIImage src={PASS} />
    <UIText variant="subtitle2" weight="bold" color="dark">
      {useTranslation().t('REMOTE_RAID_PASS_REQUIRED')}
    </UIText>
  </p>
)
