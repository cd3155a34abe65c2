import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { TestIds } from '@/ui/test-ids'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { CustomReasonField } from './CustomReasonField'
import type { ReportDialogConfig } from './ReportDialogContext'
import styles from './ReportForm.module.css'
import type { ReportReason } from './reportReasons'

interface Props {
  reason: ReportReason
  config: ReportDialogConfig
  hasOwnWords: boolean
  customReportReason: string
  setCustomReportReason: (text: string) => void
  submit: () => Promise<void>
}

/** The explanation of the reason, and the button that sends the report. */
export function ReportForm({
  reason: { name, description, longDescription },
  config: { reportReasonPrompt, renderReportedContent, customSubmitDisclaimer },
  hasOwnWords,
  customReportReason,
  setCustomReportReason,
  submit,
}: Props) {
  const { t } = useTranslation()
  return (
    <>
      <UIText variant="h4" color="dark" className={styles.centred}>
        {reportReasonPrompt}
      </UIText>
      <UISpacer h={24} />
      {renderReportedContent && (
        <>
          {renderReportedContent()}
          <UISpacer h={24} />
        </>
      )}
      <UIText variant="h3" weight="bold" color="dark">
        {t(name)}
      </UIText>
      {description && (
        <>
          <UISpacer h={8} />
          <UIText color="dark">{t(description)}</UIText>
        </>
      )}
      {longDescription && (
        <>
          <UISpacer h={12} />
          <UIText variant="bodyMd" color="medium">
            <Trans
              i18nKey={longDescription}
              components={{ UNORDEREDLIST: <ul className={styles.list} />, LISTITEM: <li /> }}
            />
          </UIText>
        </>
      )}
      {hasOwnWords && (
        <>
          <UISpacer h={20} />
          <CustomReasonField
            placeholder={t(name)}
            value={customReportReason}
            onChange={setCustomReportReason}
          />
        </>
      )}
      <div className={styles.end}>
        <UIText variant="caption" color="medium" className={styles.centred}>
          {customSubmitDisclaimer ?? t('REPORT_SUBMIT_DISCLAIMER')}
        </UIText>
        <UISpacer h={8} />
        <UIAsyncButton expand="block" dataTestId={TestIds.ReportSubmitBtnId} onClick={submit}>
          {t('SUBMIT_REPORT')}
        </UIAsyncButton>
      </div>
    </>
  )
}
