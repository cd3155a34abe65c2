import { graphql } from 'react-relay'
import type { ContentViolationAppealResultNotification_notification$key } from '@/__generated__/ContentViolationAppealResultNotification_notification.graphql'
import { type Appeal, readAppeal } from '@/accounts/removed-content/readAppeal'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { readMetadata } from '../page/readMetadata'
import { SystemNotificationRow } from '../page/SystemNotificationRow'

const AppealResultDialog = lazyPart(() => import('@/accounts/removed-content/AppealResultDialog'))

interface Props {
  notification: ContentViolationAppealResultNotification_notification$key
}

/** The person's appeal was decided. A tap shows how, unless the app can't tell it of this kind of content. */
export function ContentViolationAppealResultNotification(props: Props) {
  const notification = useFragmentData(
    graphql`
      fragment ContentViolationAppealResultNotification_notification on Notification {
        metadata
        ...SystemNotificationRow_notification
      }
    `,
    props.notification,
  )
  const { open, dialog } = useDialog((appeal: Appeal, controls) => (
    <AppealResultDialog appeal={appeal} {...controls} />
  ))
  const appeal = readAppeal(readMetadata(notification.metadata))
  return (
    <>
      <SystemNotificationRow notification={notification} onClick={appeal && (() => open(appeal))}>
        <Trans i18nKey="CONTENT_VIOLATION_APPEAL_REVIEWED_RESULT" components={{ LINK: <b /> }} />
      </SystemNotificationRow>
      {dialog}
    </>
  )
}
