import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { NoticeText } from '../moderation/NoticeText'
import { ReasonList } from '../moderation/ReasonList'
import styles from './AppealResultDialog.module.css'
import { RestoredContent } from './RestoredContent'
import type { Appeal } from './readAppeal'

interface Props extends DialogControls {
  appeal: Appeal
}

const Approved = ({ appeal }: Pick<Props, 'appeal'>) => (
  <>
    <NoticeText i18nKey="CONTENT_RESTORED" />
    <UISpacer h={20} />
    <RestoredContent contentId={appeal.contentId} contentType={appeal.contentType} />
  </>
)

function Rejected({ appeal }: Pick<Props, 'appeal'>) {
  const { t } = useTranslation()
  return (
    <div className={styles.explanation}>
      <NoticeText
        i18nKey="CONTENT_VIOLATION_APPEAL_REJECT_INTRO"
        values={{ contentType: t(appeal.contentType) }}
      />
      <UISpacer h={20} />
      <ReasonList reasons={[appeal.reason]} />
      <UISpacer h={20} />
      <NoticeText i18nKey="PLEASE_REVIEW_PLAYER_GUIDELINES" />
    </div>
  )
}

/** The result of an appeal: the content is back, or the reason why it stays removed. */
export default function AppealResultDialog({ appeal, close, ...controls }: Props) {
  const { t } = useTranslation()
  const Explanation = appeal.isApproved ? Approved : Rejected
  return (
    <UIDialog type="floating-center" {...controls} close={close} contentClassName={styles.dialog}>
      <ConfirmationDialogView
        title={t(
          appeal.isApproved ? 'CONTENT_VIOLATION_APPEAL_APPROVED' : 'CONTENT_VIOLATION_APPEAL_REJECTED',
        )}
        onCancel={close}
        cancelBtnText={t('CLOSE')}
      >
        <Explanation appeal={appeal} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
