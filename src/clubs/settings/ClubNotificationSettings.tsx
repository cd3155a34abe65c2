import type { ClubPaneProps } from './ClubPane'

/** How much the person hears of a group. */
export default function ClubNotificationSettings(_props: ClubPaneProps) {
  return null
}
