import copy from 'ionicons/svg/copy-outline.svg?raw'
import pencil from 'ionicons/svg/create-outline.svg?raw'
import flag from 'ionicons/svg/flag-outline.svg?raw'
import smile from 'ionicons/svg/happy-outline.svg?raw'
import bin from 'ionicons/svg/trash-outline.svg?raw'
import type { ComponentProps } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { PushPinIcon } from '@/ui/icons/PushPinIcon'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { TestIds } from '@/ui/test-ids'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { getMessageActions, type MessageAction } from './getMessageActions'
import { useDialogMessage } from './useDialogMessage'

interface Look extends Pick<ComponentProps<typeof ActionSheetItem>, 'icon' | 'color' | 'dataTestId'> {
  label: TextKey
}

const LOOKS: Record<MessageAction, Look> = {
  copy: { label: 'COPY_TEXT', icon: copy, dataTestId: TestIds.ChatActionCopyMessageId },
  react: { label: 'ADD_REACTION', icon: smile, dataTestId: TestIds.ChatActionAddReactionId },
  edit: { label: 'EDIT_MESSAGE', icon: pencil, dataTestId: TestIds.ChatActionEditMessageId },
  pin: { label: 'PIN_MESSAGE', icon: <PushPinIcon />, dataTestId: TestIds.ChatActionPinMessageId },
  unpin: { label: 'REMOVE_PIN', icon: <PushPinIcon />, dataTestId: TestIds.ChatActionRemovePinnedMessageId },
  delete: {
    label: 'DELETE_MESSAGE',
    icon: bin,
    color: 'danger',
    dataTestId: TestIds.ChatActionDeleteMessageId,
  },
  report: { label: 'REPORT', icon: flag, dataTestId: TestIds.ChatActionReportMessageId },
}

interface Props extends DialogControls {
  message: ChatMessage
  choose: (action: MessageAction, message: ChatMessage) => void
}

/** All that the person can do with a message. */
export function MessageActionsSheet({ choose, ...props }: Props) {
  const { t } = useTranslation()
  const message = useDialogMessage(props.message, props.close)
  return (
    <ActionSheet {...props} title={t('MESSAGE')}>
      {getMessageActions(message, useChat()).map((action) => {
        const { label, ...look } = LOOKS[action]
        return (
          <ActionSheetItem key={action} {...look} onClick={() => choose(action, message)}>
            {t(label)}
          </ActionSheetItem>
        )
      })}
    </ActionSheet>
  )
}
