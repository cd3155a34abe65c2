import type { ClubPaneProps } from '../settings/ClubPane'

/** The people in a group, and those whom it has banned. */
export default function ClubMembers(_props: ClubPaneProps) {
  return null
}
