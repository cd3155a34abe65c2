import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { SheetPane } from '@/ui/pages/SheetPane'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import type { ReportDialogConfig } from './ReportDialogContext'
import styles from './ReportReasonMenu.module.css'
import { type ReportReason, ReportReasonName } from './reportReasons'

interface Props {
  config: ReportDialogConfig
  reasons: readonly ReportReason[]
  choose: (reason: ReportReason) => void
  close: () => void
}

/** What is reported, and the reasons to select from. A tap above the menu closes the dialog. */
export function ReportReasonMenu({ config, reasons, choose, close }: Props) {
  const { t } = useTranslation()
  const { title, description, renderDescription, renderReportedContent, imageUrl } = config
  const offered = reasons.filter(
    ({ value }) => imageUrl || value !== ReportReasonName.REPORT_REASON_NAME_IP_VIOLATION,
  )
  return (
    <SheetPane close={close}>
      <div className={styles.content}>
        <DialogTitle variant="h2">{title}</DialogTitle>
        {(renderDescription || description) && (
          <>
            <UISpacer h={8} />
            {renderDescription?.() ?? <UIText color="dark">{description}</UIText>}
          </>
        )}
        {renderReportedContent && (
          <>
            <UISpacer h={24} />
            {renderReportedContent()}
          </>
        )}
        <UISpacer h={20} />
        <UIText variant="h4" weight="bold" color="medium">
          {t('REASON_FOR_REPORT')}
        </UIText>
        <UISpacer h={4} />
        <UIMenuGroup variant="disconnected">
          {offered.map((reason) => (
            <UIMenuItem
              key={reason.value}
              name={t(reason.name)}
              description={reason.description && t(reason.description)}
              dataTestId={`report_${reason.value}`}
              onClick={() => choose(reason)}
            />
          ))}
        </UIMenuGroup>
        <UISpacer h={8} />
        <UIButton expand="block" fill="clear" color="dark" onClick={close}>
          {t('CANCEL')}
        </UIButton>
      </div>
    </SheetPane>
  )
}
