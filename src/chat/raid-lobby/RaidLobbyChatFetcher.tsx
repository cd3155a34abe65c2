import { PoiChatFrame } from '../places/PoiChatFrame'

/** Loads the chat of a raid, with its lobby. */
export default function RaidLobbyChatFetcher(_props: { lobbyId: string }) {
  return <PoiChatFrame />
}
