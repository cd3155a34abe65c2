import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './JoinedClubNote.module.css'

interface Props {
  name: string
  avatarUrl?: string | null
  /** Whether this is the discovery site, where the club can't be opened. */
  isWeb: boolean
}

/** The content of the toast after somebody has joined a club together with its meetup. */
export function JoinedClubNote({ name, avatarUrl, isWeb }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.note}>
      <UIAvatar avatarUrl={avatarUrl} name={name} size={40} avatarStyle="roundedSquare" />
      <div className={styles.texts}>
        <UIText variant="body2">{t('YOUVE_JOINED')}</UIText>
        <UIText weight="bold">{name}</UIText>
        {isWeb && <UIText variant="body2">{t('PLEASE_DOWNLOAD_QUILLMAR_TO_ACCESS')}</UIText>}
      </div>
    </div>
  )
}
