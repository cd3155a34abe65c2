import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { PageContent } from '@/ui/pages/PageContent'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { TestIds } from '@/ui/test-ids'
import { useMessagesOptions } from '../core/MessagesContext'
import { UserFriendListFetcher } from './UserFriendListFetcher'

interface Props extends DialogControls {
  /** Called with the ids of the people who were chosen. The pane shows that it is busy until this resolves. */
  onSubmit: (userIds: string[]) => Promise<void>
  /** People who can't be chosen, such as those who are there already. */
  hiddenUserIds?: readonly string[]
  /** Whether they will join an existing group. */
  forExistingGroupDM?: boolean
}

/** Lets the person choose friends for a conversation. */
export default function NewMessageDialog({
  onSubmit,
  hiddenUserIds,
  forExistingGroupDM = false,
  ...controls
}: Props) {
  const { t } = useTranslation()
  const { FriendPicker = UserFriendListFetcher } = useMessagesOptions()
  const [selectedUserIds, setSelectedUserIds] = useState<string[]>([])
  const isNobodySelected = selectedUserIds.length === 0

  return (
    <UIDialogPane
      {...controls}
      headerText={t(forExistingGroupDM ? 'ADD_PEOPLE' : 'NEW_MESSAGE')}
      renderHeaderStart={() => <HeaderCloseButton onClick={controls.close} />}
      renderHeaderEnd={() => (
        <UIAsyncButton
          fill="clear"
          size="small"
          color={isNobodySelected ? 'medium' : 'primary'}
          disabled={isNobodySelected}
          dataTestId={TestIds.CreateDirectMessageLinkId}
          onClick={() => onSubmit([...selectedUserIds])}
        >
          {t(forExistingGroupDM ? 'ADD' : 'CREATE')}
        </UIAsyncButton>
      )}
    >
      <PageContent>
        <FriendPicker hiddenUserIds={hiddenUserIds} updateSelectedUserIds={setSelectedUserIds} />
      </PageContent>
    </UIDialogPane>
  )
}
