import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { UIButton } from '@/ui/buttons/UIButton'
import { classNames } from '@/ui/classNames'
import { UIImage } from '@/ui/images/UIImage'
import { TextLink } from '@/ui/links/TextLink'
import { UIText } from '@/ui/text/UIText'
import { isPublicDesktop } from '../get-the-app/isPublicDesktop'
import { CalendarOffIcon } from './CalendarOffIcon'
import styles from './EventEndedBanner.module.css'

interface Props {
  onDownloadQuillmarClick: () => void
}

/** Says that a meetup is over, and where to find the next one. */
export function EventEndedBanner({ onDownloadQuillmarClick }: Props) {
  const { t } = useTranslation()
  return (
    <div className={classNames(styles.banner, isPublicDesktop && styles.desktop)}>
      <CalendarOffIcon className={styles.icon} />
      <UIText variant="subtitle1" weight="medium" color="dark" className={styles.text}>
        <Trans
          i18nKey="EVENT_HAS_ENDED_BANNER"
          components={{ DOWNLOAD: <TextLink onClick={onDownloadQuillmarClick} /> }}
        />
      </UIText>
      {isPublicDesktop && (
        <UIButton color="white" className={styles.download} onClick={() => onDownloadQuillmarClick()}>
          <UIImage src={QUILLMAR_LOGO_IMAGE} className={styles.logo} />
          {t('DOWNLOAD')}
        </UIButton>
      )}
    </div>
  )
}
