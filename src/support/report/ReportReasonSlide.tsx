import { useTranslation } from '@/core/i18n/useTranslation'
import { UINavPane } from '@/ui/slides/UINavPane'
import { ImageRightsNote } from './ImageRightsNote'
import type { ReportDialogConfig } from './ReportDialogContext'
import { ReportForm } from './ReportForm'
import styles from './ReportReasonSlide.module.css'
import { type ReportReason, ReportReasonName } from './reportReasons'

interface Props {
  reason: ReportReason
  config: ReportDialogConfig
  customReportReason: string
  setCustomReportReason: (text: string) => void
  submit: () => Promise<void>
  onClickBack: () => void
}

const asksForOwnWords = ({ name, value }: ReportReason) =>
  value === ReportReasonName.REPORT_REASON_NAME_OTHER || name === 'REPORT_REASON_NAME_OTHER_ROUTE'

/** Explains a reason and sends the report. Claims to intellectual property go through an outside form. */
export function ReportReasonSlide({ reason, config, onClickBack, ...form }: Props) {
  const { t } = useTranslation()
  const isAboutImageRights = reason.value === ReportReasonName.REPORT_REASON_NAME_IP_VIOLATION
  const hasOwnWords = asksForOwnWords(reason)
  const title = t(hasOwnWords ? 'TELL_US_MORE' : 'SUBMIT_REPORT')
  return (
    <UINavPane headerFlat title={isAboutImageRights ? '' : title} onClickBack={onClickBack}>
      <div className={styles.content}>
        {isAboutImageRights ? (
          <ImageRightsNote reason={reason} imageUrl={config.imageUrl} />
        ) : (
          <ReportForm {...form} reason={reason} config={config} hasOwnWords={hasOwnWords} />
        )}
      </div>
    </UINavPane>
  )
}
