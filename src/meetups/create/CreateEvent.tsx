import { type ReactNode, useState } from 'react'
import { graphql } from 'react-relay'
import type { CreateEvent_club$key } from '@/__generated__/CreateEvent_club.graphql'
import type { CreateEvent_me$key } from '@/__generated__/CreateEvent_me.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import type { MaxBattleHours } from '../form/times/checkTimes'
import { proposeTimes } from './proposeTimes'
import { StartTimeSheet } from './StartTimeSheet'

/** An object of the map at which people meet. */
export interface MeetupPlace {
  /** Of the map object. */
  dropId: string
  location: LatLng
  maxBattleHours?: MaxBattleHours
}

interface Props {
  me: CreateEvent_me$key
  /** Whose meetup it becomes. */
  club?: CreateEvent_club$key | null
  /** For a meetup at a place, which may choose its club in the form. */
  place?: MeetupPlace
  onEventCreated?: () => void
  /** Draws what begins it. */
  children: (createNewEvent: () => void) => ReactNode
}

/** Stands where the form will be. Its back button closes the pane as the phone's does. */
function FormFrame() {
  const { t } = useTranslation()
  return (
    <UIPane title={t('CREATE_A_MEETUP')} onClickBack={simulateIonBackEvent} scrollable={false}>
      <UIDelayedSpinner />
    </UIPane>
  )
}

const CreateEventFlow = lazyPart(() => import('./CreateEventFlow'), FormFrame)

/** The way from a tap to a new meetup: when, what, who, and a last look. */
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
    // It comes while the person thinks about the time. What fails here is tried again when the pane opens.
    CreateEventFlow.loadAhead().catch(() => {})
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
