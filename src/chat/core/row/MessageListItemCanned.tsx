import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RAID_LOBBY_QUICK_MESSAGE_KEYS } from '@/raids/quick-messages/RaidLobbyQuickMessage'
import { type MessageItemProps, MessageListItemFrame } from './MessageListItemFrame'
import { UnreadableMessage } from './UnreadableMessage'

const KEYS = new Map<unknown, TextKey>(Object.entries(RAID_LOBBY_QUICK_MESSAGE_KEYS))

/** One of the ready-made texts for the players of a raid. */
export function MessageListItemCanned(item: MessageItemProps) {
  const { t } = useTranslation()
  /** Missing if only newer versions of the app know the text. */
  const key = KEYS.get(item.message.metadata.cannedTextKey)
  return <MessageListItemFrame {...item}>{key ? t(key) : <UnreadableMessage />}</MessageListItemFrame>
}
