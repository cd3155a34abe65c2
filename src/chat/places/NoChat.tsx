import { useRefresh } from '@/core/graphql/QueryViewContext'
import { PoiChatFrame } from './PoiChatFrame'

/** The backend has answered, but without a chat. Stands in the chat's query. */
export function NoChat() {
  const refresh = useRefresh()
  return <PoiChatFrame retry={() => refresh()} />
}
