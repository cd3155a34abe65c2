import { joinSentences } from '@/core/i18n/joinTexts'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'

const BlockUserDialog = lazyPart(() => import('@/users/blocked/BlockUserDialog'))

interface Blockable {
  userId: string
  displayName: string
}

interface Props {
  isOpen: boolean
  isReportSuccess: boolean
  /** The person whom the report was about, if the reporter may now want to block them. */
  blockable?: Blockable
  close: () => void
  onDidDismiss?: () => void
}

/** Thanks the person for a report and offers to block whoever it was about, or says that the report did not arrive. */
export function ReportConfirmationDialog({ isReportSuccess, blockable, ...dialog }: Props) {
  const { t } = useTranslation()
  const { isUserBlocked } = useBlockedUsers()
  const blocking = useDialog((user: Blockable, { close, ...controls }) => (
    <BlockUserDialog {...user} {...controls} onClose={close} onBlock={close} />
  ))
  const offered = isReportSuccess && blockable && !isUserBlocked(blockable.userId) ? blockable : undefined
  return (
    <>
      <UIDialog
        type="floating-center"
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot['reportDialog|nav|confirmation']}
        {...dialog}
      >
        <DialogCard
          title={
            <DialogTitle variant="h2">
              {t(isReportSuccess ? 'THANK_YOU_FOR_YOUR_REPORT' : 'SOMETHING_WENT_WRONG')}
            </DialogTitle>
          }
          buttons={
            <>
              {offered && (
                <UIButton
                  fill="outline"
                  color="danger"
                  dataTestId={TestIds.ReportModalBlockUserBtnId}
                  onClick={() => {
                    dialog.close()
                    blocking.open(offered)
                  }}
                >
                  {t('BLOCK_USERNAME', { username: offered.displayName })}
                </UIButton>
              )}
              <UIButton
                fill="outline"
                color="dark"
                dataTestId={TestIds.ReportModalCloseBtnId}
                onClick={dialog.close}
              >
                {t('CLOSE')}
              </UIButton>
            </>
          }
        >
          <UIText color="dark">
            {joinSentences(
              t(isReportSuccess ? 'ORVENDA_WILL_REVIEW' : 'WE_WERE_UNABLE_TO_SUBMIT'),
              ...(offered ? [t('NEXT_ACTION_PROMPT')] : []),
            )}
          </UIText>
        </DialogCard>
      </UIDialog>
      {blocking.dialog}
    </>
  )
}
