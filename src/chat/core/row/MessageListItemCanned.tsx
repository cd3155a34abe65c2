import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RAID_LOBBY_QUICK_MESSAGE_KEYS } from '@/raids/quick-messages/RaidLobbyQuickMessage'
import { type MessageItemProps, MessageListItemFrame } from './MessageListItemFrame'

const KEYS = new Map<unknown, TextKey>(Object.entries(RAID_LOBBY_QUICK_MESSAGE_KEYS))

/** One of the ready-made texts for the players of a raid. */
export function MessageListItemCanned(item: MessageItemProps) {
  const { t } = useTranslation()
  const { cannedTextKey } = item.message.metadata
  return (
    <MessageListItemFrame {...item}>
      {t(KEYS.get(cannedTextKey) ?? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
    </MessageListItemFrame>
  )
}
