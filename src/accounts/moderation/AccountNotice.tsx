import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import styles from './AccountNotice.module.css'
import { NoticeText } from './NoticeText'
import { ReasonList } from './ReasonList'

export interface AccountNoticeProps {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
  reasons: string[]
  allowAppeal: boolean
}

interface Props extends AccountNoticeProps {
  title: string
  /** Shown instead of the texts below when there are no reasons. */
  summary?: ReactNode
  beforeReasons: ReactNode
  afterReasons?: ReactNode
}

/** Tells a person what moderation has decided about their account, why, and what they can do. */
export function AccountNotice({
  isOpen,
  close,
  onDidDismiss,
  title,
  reasons,
  allowAppeal,
  summary,
  beforeReasons,
  afterReasons,
}: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      disableGlobalDismiss
    >
      <ConfirmationDialogView title={title} onCancel={close} cancelBtnText={t('CLOSE')}>
        <UISpacer h={20} />
        {reasons.length > 0 ? (
          <div className={styles.explanation}>
            {beforeReasons}
            <UISpacer h={10} />
            <ReasonList reasons={reasons} />
            {afterReasons}
            {allowAppeal && (
              <>
                <UISpacer h={20} />
                <NoticeText i18nKey="SUBMIT_AN_APPEAL_NEW" href={EXTERNAL_LINKS.BAN_APPEALS_HELP_URL} />
              </>
            )}
          </div>
        ) : (
          <>
            {summary}
            <UISpacer h={20} />
            <NoticeText i18nKey="SUBMIT_AN_APPEAL" href={EXTERNAL_LINKS.BAN_APPEALS_HELP_URL} />
          </>
        )}
      </ConfirmationDialogView>
    </UIDialog>
  )
}
