import { useEffect, useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ContentViolationRenderer_contentViolation$key } from '@/__generated__/ContentViolationRenderer_contentViolation.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { TextLink } from '@/ui/links/TextLink'
import { TestIds } from '@/ui/test-ids'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { NoticeText } from '../moderation/NoticeText'
import { AcknowledgeContentViolationMutation } from './AcknowledgeContentViolationMutation'
import { AppealContentViolationMutation } from './AppealContentViolationMutation'
import { ContentViolationPreview } from './ContentViolationPreview'
import { ContentViolationReason } from './ContentViolationReason'
import styles from './ContentViolationRenderer.module.css'
import { getContentId } from './getContentId'

interface Props {
  contentViolation: ContentViolationRenderer_contentViolation$key
  hasAcknowledged?: boolean
  hasAppealed?: boolean
  /** Called when the person has closed the notice or sent an appeal. */
  acknowledgeOrAppealViolation: () => void
}

/** What moderation has removed, why, and how to object. Closing it acknowledges the removal. */
export function ContentViolationRenderer({
  hasAcknowledged = false,
  hasAppealed = false,
  acknowledgeOrAppealViolation,
  ...props
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast, showSuccessToast } = useToast()
  const violation = useFragmentData(
    graphql`
      fragment ContentViolationRenderer_contentViolation on ContentViolationObject {
        contentViolationObjectType
        reason
        club {
          id
        }
        event {
          id
        }
        channel {
          id
        }
        chatV2Message {
          messageId
        }
        post {
          id
        }
        comment {
          id
        }
        ...ContentViolationPreview_contentViolation
      }
    `,
    props.contentViolation,
  )
  const input = { contentId: getContentId(violation), contentType: violation.contentViolationObjectType }
  const [isAppealing, setIsAppealing] = useState(false)
  /** False once the notice is closed: a late response to an appeal would otherwise skip the next notice. */
  const isWaiting = useRef(false)
  useEffect(
    () => () => {
      isWaiting.current = false
    },
    [],
  )

  const appeal = async () => {
    setIsAppealing(true)
    isWaiting.current = true
    try {
      await AppealContentViolationMutation.commit(environment, input)
      showSuccessToast(t('SUCCESS'))
    } catch (error) {
      showErrorToast(t('SOMETHING_WENT_WRONG'))
      logError('appealContenViolationMutation', 'onClose', 'appealContenViolationMutation', error)
    }
    setIsAppealing(false)
    if (isWaiting.current) acknowledgeOrAppealViolation()
  }

  const close = () => {
    isWaiting.current = false
    if (!hasAcknowledged) {
      AcknowledgeContentViolationMutation.commit(environment, input).catch((error) =>
        logError('AcknowledgeContentViolationMutation', 'onClose', 'AcknowledgeContentViolation', error),
      )
    }
    acknowledgeOrAppealViolation()
  }

  return (
    <div className={styles.page}>
      <div className={styles.words}>
        <DialogTitle>{t('YOUR_CONTENT_HAS_BEEN_REMOVED')}</DialogTitle>
        <UISpacer h={10} />
        <ContentViolationReason reason={violation.reason} />
        <UISpacer h={15} />
        <ContentViolationPreview contentViolation={violation} />
        <UISpacer h={15} />
        <NoticeText i18nKey="PLEASE_REVIEW_PLAYER_GUIDELINES" />
        {!hasAppealed && (
          <p aria-live="polite" className={styles.appeal}>
            <UIText variant="h4" weight="medium" color="dark">
              {isAppealing ? (
                t('SUBMITTING_AN_APPEAL')
              ) : (
                <Trans i18nKey="SUBMIT_AN_APPEAL_NEW" components={{ LINK: <TextLink onClick={appeal} /> }} />
              )}
            </UIText>
          </p>
        )}
      </div>
      <UIButton color="light" expand="block" dataTestId={TestIds.ModalCancelBtnId} onClick={close}>
        {t('CLOSE')}
      </UIButton>
    </div>
  )
}
