import { useState } from 'react'
import { graphql } from 'react-relay'
import type { CreateClubPane_Query } from '@/__generated__/CreateClubPane_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { PaneFrame } from '@/ui/pages/PaneFrame'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { CreateClubFlowCreate } from './CreateClubFlowCreate'
import { InviteToNewClub } from './InviteToNewClub'

/** The form for a new group, followed by the invitations to it. In the end, the group opens. */
export default function CreateClubPane({ isOpen, close, onDidDismiss }: DialogControls) {
  const navigate = useNavigate()
  const { currentClubId, changeCurrentClub } = useClubsPageState()
  const [clubId, setClubId] = useState<string>()
  /** Whether the form has left the screen, so that the invitations can take its place. */
  const [isInviting, setIsInviting] = useState(false)

  const openClub = () => {
    close()
    // A step back leads to the group that is shown now, which the address may not name yet.
    if (currentClubId) changeCurrentClub(currentClubId)
    navigate(getClubPath(clubId!), { keepSearch: true })
  }

  return (
    <>
      <UIDialogPane
        disableDefaultHeader
        isOpen={isOpen && !clubId}
        close={close}
        onDidDismiss={clubId ? () => setIsInviting(true) : onDidDismiss}
      >
        <QueryView<CreateClubPane_Query>
          query={graphql`
            query CreateClubPane_Query {
              me {
                ...CreateClubFlowCreate_me
              }
            }
          `}
          variables={{}}
          fetchPolicy="store-or-network"
          loading={<PaneFrame title="CREATE_GROUP" />}
          failure={(reload) => <PaneFrame title="CREATE_GROUP" hasFailed reload={reload} />}
        >
          {({ me }) => me && <CreateClubFlowCreate me={me} closeCreateClub={close} onComplete={setClubId} />}
        </QueryView>
      </UIDialogPane>
      {clubId && (
        <InviteToNewClub
          clubId={clubId}
          isOpen={isOpen && isInviting}
          close={openClub}
          onDidDismiss={onDidDismiss}
        />
      )}
    </>
  )
}
