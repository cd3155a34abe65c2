import { graphql } from 'react-relay'
import type { ClubSetup_club$key } from '@/__generated__/ClubSetup_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { usePreload } from '@/core/loading/usePreload'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { ClubInvitePane } from '../invitations/lazyInvitePane'
import styles from './ClubSetup.module.css'
import { InviteToClubButton } from './InviteToClubButton'

/** The button to invite people to a group. */
export function ClubSetup(props: { club: ClubSetup_club$key }) {
  const club = useFragmentData(
    graphql`
      fragment ClubSetup_club on Club {
        id
      }
    `,
    props.club,
  )
  usePreload(ClubInvitePane)
  const invitation = useDialog((_, controls) => (
    <UIDialogPane {...controls} disableDefaultHeader>
      <ClubInvitePane clubId={club.id} close={controls.close} />
    </UIDialogPane>
  ))
  return (
    <div className={styles.entry}>
      <InviteToClubButton onClick={() => invitation.open()} />
      {invitation.dialog}
    </div>
  )
}
