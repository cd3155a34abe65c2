import type { ClubPaneProps } from '../settings/ClubPane'

/** Puts the channels of a group in order. */
export default function ManageChannels(_props: ClubPaneProps) {
  return null
}
