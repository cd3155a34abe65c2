import { type ReactNode, useState } from 'react'
import { graphql } from 'react-relay'
import type { CreateEvent_club$key } from '@/__generated__/CreateEvent_club.graphql'
import type { CreateEvent_me$key } from '@/__generated__/CreateEvent_me.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { PaneFrame } from '@/ui/pages/PaneFrame'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { MaxBattleHours } from '../form/times/checkTimes'
import { proposeTimes } from './proposeTimes'
import { StartTimeSheet } from './StartTimeSheet'

/** A map object where people meet. */
export interface MeetupPlace {
  /** The map object's id. */
  dropId: string
  name?: string | null
  location: LatLng
  maxBattleHours?: MaxBattleHours
}

interface Props {
  me: CreateEvent_me$key
  /** The group that the meetup belongs to. */
  club?: CreateEvent_club$key | null
  /** The map object for a meetup that belongs to no group yet; the form can select one. */
  place?: MeetupPlace
  onEventCreated?: () => void
  /** Renders the button that starts it. */
  children: (createNewEvent: () => void) => ReactNode
}

const CreateEventFlow = lazyPart(
  () => import('./CreateEventFlow'),
  () => <PaneFrame title="CREATE_A_MEETUP" />,
)

/** Creates a meetup in steps: the start time, then the form, the invitations and a preview. */
export function CreateEvent({ place, onEventCreated, children, ...props }: Props) {
  const me = useFragmentData(
    graphql`
      fragment CreateEvent_me on User {
        id
        username
        displayName
        avatarUrl
        badges {
          badgeType
          alias
        }
      }
    `,
    props.me,
  )
  const club = useFragmentData(
    graphql`
      fragment CreateEvent_club on Club {
        id
        name
        avatarUrl
        game
        visibility
        badgeGrants
        members {
          totalCount
        }
      }
    `,
    props.club ?? null,
  )
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const pane = useDialog((times: ReturnType<typeof proposeTimes>, controls) => (
    <UIDialogPane disableDefaultHeader {...controls}>
      <CreateEventFlow
        creator={me}
        club={club ?? null}
        place={place}
        times={times}
        close={controls.close}
        onEventCreated={onEventCreated}
      />
    </UIDialogPane>
  ))
  const openPane = (offsetMs?: number) => pane.open(proposeTimes(offsetMs, place?.maxBattleHours))
  const createNewEvent = () => {
    // Loads the code while the person selects a time. After a failure, the pane tries again.
    CreateEventFlow.preload().catch(() => {})
    if (place) openPane()
    else setIsSheetOpen(true)
  }

  return (
    <>
      {children(createNewEvent)}
      <StartTimeSheet isOpen={isSheetOpen} close={() => setIsSheetOpen(false)} selectEventTime={openPane} />
      {pane.dialog}
    </>
  )
}
