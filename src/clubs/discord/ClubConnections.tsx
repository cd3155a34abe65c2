import type { ClubPaneProps } from '../settings/ClubPane'

/** The chat server to which a group is connected. */
export default function ClubConnections(_props: ClubPaneProps) {
  return null
}
