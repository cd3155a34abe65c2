import copyOutline from 'ionicons/svg/copy-outline.svg?raw'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIImage } from '@/ui/images/UIImage'
import { TextLink } from '@/ui/links/TextLink'
import { CopyToClipboard } from '@/ui/menus/CopyToClipboard'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './ImageRightsNote.module.css'
import type { ReportReason } from './reportReasons'

interface Props {
  reason: ReportReason
  imageUrl: string | null | undefined
}

/** Sends the owner of a picture to an outside form for intellectual property claims, with a button to copy the URL. */
export function ImageRightsNote({ reason, imageUrl }: Props) {
  const { t } = useTranslation()
  const { showErrorToast, showFeedbackToast } = useToast()
  return (
    <>
      <DialogTitle variant="h2">{t(reason.name)}</DialogTitle>
      {imageUrl && (
        <>
          <UISpacer h={8} />
          <UIText color="dark">
            <Trans
              i18nKey={reason.longDescription}
              components={{
                LINK: <TextLink openInNewTab href={EXTERNAL_LINKS.IP_POLICY_URL} />,
              }}
            />
          </UIText>
          <UISpacer h={12} />
          <div className={styles.frame}>
            <UIImage src={imageUrl} className={styles.image} />
            <CopyToClipboard
              textToCopy={imageUrl}
              onSuccessfulCopy={() => showFeedbackToast(t('COPIED_IMAGE_URL'), 'none', true)}
              onFailToCopy={() => showErrorToast(t('FAILED_TO_COPY_LINK'))}
            >
              {() => (
                <UIButton>
                  <UIIcon icon={copyOutline} slot="start" />
                  {t('COPY_IMAGE_URL')}
                </UIButton>
              )}
            </CopyToClipboard>
          </div>
        </>
      )}
    </>
  )
}
