import ban from 'ionicons/svg/ban.svg?raw'
import flag from 'ionicons/svg/flag-outline.svg?raw'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useUnblockUser } from '@/users/blocked/useUnblockUser'
import { type ReportableUser, useReportUser } from '@/users/report/useReportUser'
import { refreshConversation } from '../list/refreshConversation'
import { AcceptMessageRequestMutation } from './AcceptMessageRequestMutation'
import { DeclineMessageRequestMutation } from './DeclineMessageRequestMutation'
import styles from './MessageRequestOptions.module.css'

const BlockUserDialog = lazyPart(() => import('@/users/blocked/BlockUserDialog'))

interface Props {
  messageRequestId: string
  channelId: string
  /** The person who began the conversation. Missing if their account is gone. */
  stranger: ReportableUser | undefined
  /** In a group, there are others to talk to, even if some people have blocked each other. */
  isGroup: boolean
  /** Leaves the conversation. */
  close: () => void
}

/** Shown in place of the composer until the person has answered whether they want to talk. */
export function MessageRequestOptions({ messageRequestId, channelId, stranger, isGroup, close }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const getName = usePersonName()
  const reportFailure = useReportFailure('MessageRequestOptions')
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const unblockUser = useUnblockUser()
  const reportUser = useReportUser()
  const [answer, setAnswer] = useState<'accept' | 'decline'>()

  const accept = async () => {
    setAnswer('accept')
    try {
      await AcceptMessageRequestMutation.commit(environment, { messageRequestId })
      // The push that says the same may be lost. Without a network, the list is loaded again once that is back.
      refreshConversation(environment, channelId, 'added').catch(() => {})
    } catch (error) {
      reportFailure('AcceptMessageRequestMutation', 'acceptMessageRequest', error)
    }
    setAnswer(undefined)
  }
  const decline = async () => {
    setAnswer('decline')
    try {
      await DeclineMessageRequestMutation.commit(environment, messageRequestId, channelId)
      close()
    } catch (error) {
      reportFailure('DeclineMessageRequestMutation', 'declineMessageRequest', error)
    }
    setAnswer(undefined)
  }

  const blocking = useDialog((user: ReportableUser, { close, ...controls }) => (
    <BlockUserDialog
      {...controls}
      userId={user.id}
      displayName={getName(user)}
      onClose={close}
      onBlock={close}
    />
  ))
  const menu = useDialog((user: ReportableUser, controls) => (
    <ActionSheet title={getName(user)} {...controls}>
      {!isUserBlocked(user.id) && (
        <ActionSheetItem
          icon={ban}
          color="danger"
          onClick={() => {
            controls.close()
            blocking.open(user)
          }}
        >
          {t('BLOCK')}
        </ActionSheetItem>
      )}
      <ActionSheetItem
        icon={flag}
        onClick={() => {
          controls.close()
          reportUser(user)
        }}
      >
        {t('REPORT')}
      </ActionSheetItem>
    </ActionSheet>
  ))

  const renderButtons = () => {
    if (stranger && !isGroup && hasUserBlockedMe(stranger.id)) {
      return (
        <UIText variant="h5" weight="medium" color="dark">
          {t('MESSAGE_REQUEST_UNAVAILABLE_LABEL')}
        </UIText>
      )
    }
    if (stranger && !isGroup && isUserBlocked(stranger.id)) {
      return (
        <>
          <UIAsyncButton fill="outline" color="dark" onClick={() => unblockUser(stranger.id)}>
            {t('UNBLOCK')}
          </UIAsyncButton>
          <UIButton fill="outline" color="dark" onClick={() => reportUser(stranger)}>
            {t('REPORT')}
          </UIButton>
        </>
      )
    }
    return (
      <>
        <UIAsyncButton fill="outline" color="danger" disabled={answer === 'accept'} onClick={decline}>
          {t('DECLINE')}
        </UIAsyncButton>
        {stranger && (
          <UIButton fill="outline" color="dark" onClick={() => menu.open(stranger)}>
            {t('BLOCK_OR_REPORT')}
          </UIButton>
        )}
        <UIAsyncButton fill="outline" color="primary" disabled={answer === 'decline'} onClick={accept}>
          {t('ACCEPT')}
        </UIAsyncButton>
      </>
    )
  }
  return (
    <div className={styles.options}>
      {renderButtons()}
      {menu.dialog}
      {blocking.dialog}
    </div>
  )
}
