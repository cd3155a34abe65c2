import { useRefresh } from '@/core/graphql/QueryViewContext'
import { PoiChatFrame } from './PoiChatFrame'

/** Shown if the backend has answered without a chat. It has to be inside the chat's query. */
export function NoChat() {
  const refresh = useRefresh()
  return <PoiChatFrame retry={() => refresh()} />
}
