import { Trans } from '@/core/i18n/Trans'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { QUILLMAR_SQUARE_BADGE_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { TextLink } from '@/ui/links/TextLink'
import { UIText } from '@/ui/text/UIText'
import styles from './DownloadBanner.module.css'

/** Inside Morletta, some comments are blurred. The banner says that the app shows them all. */
export function DownloadBanner() {
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  return (
    <div className={styles.banner}>
      <UIImage src={QUILLMAR_SQUARE_BADGE_IMAGE} alt="quillmar" className={styles.logo} />
      <UIText variant="subtitle1" weight="bold" color="medium">
        <Trans
          i18nKey="VIEW_ALL_COMMENT_BANNER"
          components={{
            DOWNLOAD: <TextLink onClick={showGetQuillmarDialog} />,
          }}
        />
      </UIText>
    </div>
  )
}
