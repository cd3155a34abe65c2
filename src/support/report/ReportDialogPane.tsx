import { useState } from 'react'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useUnsavedWork } from '@/core/navigation/back/useUnsavedWork'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { ReportConfirmationDialog } from './ReportConfirmationDialog'
import type { ReportDialogComponentProps } from './ReportDialogComponentProps'
import styles from './ReportDialogPane.module.css'
import { ReportReasonMenu } from './ReportReasonMenu'
import { ReportReasonSlide } from './ReportReasonSlide'
import { REPORT_REASONS, type ReportReason } from './reportReasons'

const { reportDialog, 'reportDialog|nav': reportDialogNav } = HARDWARE_BACK_PRIORITIES.appRoot

/** Asks for the reason, sends the report and shows whether that has worked. */
export default function ReportDialogPane({
  isReportPaneOpen,
  closeReportPane,
  config,
}: ReportDialogComponentProps) {
  const [customReportReason, setCustomReportReason] = useState('')
  const [isConfirmDialogOpen, setIsConfirmDialogOpen] = useState(false)
  const [isReportSuccess, setIsReportSuccess] = useState(false)
  useUnsavedWork(isReportPaneOpen && customReportReason !== '')
  const { reportReasons = REPORT_REASONS, report, reportWithReasons, userId, displayName } = config

  const submit = async ({ value, values }: ReportReason) => {
    const answer =
      values?.length && reportWithReasons
        ? reportWithReasons(values, customReportReason)
        : report?.(value, customReportReason)
    if (!answer) return
    let isSuccess = false
    try {
      isSuccess = await answer
    } finally {
      setIsReportSuccess(isSuccess)
      setIsConfirmDialogOpen(true)
      // After a failure, the person's own words are still there for another try.
      if (isSuccess || !customReportReason) closeReportPane()
    }
  }

  return (
    <>
      <UIDialogPane
        disableDefaultHeader
        isOpen={isReportPaneOpen}
        close={closeReportPane}
        hardwareBackPriority={reportDialog}
        className={styles.pane}
        onWillDismiss={config.onReportPaneWillDismiss}
        onDidDismiss={() => {
          setCustomReportReason('')
          config.onReportPaneDidDismiss?.()
        }}
      >
        <UINav enableSwipebackOnSlides enableHardwareBack hardwareBackPriority={reportDialogNav}>
          <UINavSlides>
            {reportReasons.map((reason) => (
              <UINavSlide key={reason.value} slideId={String(reason.value)}>
                {({ hideLastSlide }) => (
                  <ReportReasonSlide
                    reason={reason}
                    config={config}
                    customReportReason={customReportReason}
                    setCustomReportReason={setCustomReportReason}
                    submit={() => submit(reason)}
                    onClickBack={hideLastSlide}
                  />
                )}
              </UINavSlide>
            ))}
          </UINavSlides>
          <UINavOutlet>
            {({ showSlide }) => (
              <ReportReasonMenu
                config={config}
                reasons={reportReasons}
                choose={({ value }) => showSlide(String(value))}
                close={closeReportPane}
              />
            )}
          </UINavOutlet>
        </UINav>
      </UIDialogPane>
      <ReportConfirmationDialog
        isOpen={isConfirmDialogOpen}
        isReportSuccess={isReportSuccess}
        blockable={
          config.confirmationShowsBlock && userId && displayName ? { userId, displayName } : undefined
        }
        close={() => setIsConfirmDialogOpen(false)}
        onDidDismiss={config.onConfirmationDidDismiss}
      />
    </>
  )
}
