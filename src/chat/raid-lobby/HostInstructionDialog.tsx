import { graphql } from 'react-relay'
import type { HostInstructionDialog_mrlRaidLobbyMember$key } from '@/__generated__/HostInstructionDialog_mrlRaidLobbyMember.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'

interface Props extends DialogControls {
  /** All but the host. */
  members: HostInstructionDialog_mrlRaidLobbyMember$key
  /** Opens the gym in the creature game. */
  deepLinkUrl: string
  /** The gym's id on the map. */
  dropId: string
  showDontShowAgainCheckbox?: boolean
}

/** Shows the host how to invite the others in the creature game. */
export default function HostInstructionDialog({ members, ...controls }: Props) {
  useFragmentData(
    graphql`
      fragment HostInstructionDialog_mrlRaidLobbyMember on MrlRaidLobbyMember @relay(plural: true) {
        userId
        hostStatus
        gameProfiles {
          game
          codename
        }
        ...RaidMembers_mrlRaidLobbyMember
      }
    `,
    members,
  )
  return <UIDialog {...controls} type="floating">{null}</UIDialog>
}
