import type { ClubPaneProps } from '../settings/ClubPane'

/** Changes a group, or deletes it. */
export default function ClubSettings(_props: ClubPaneProps) {
  return null
}
