import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { CreateEvent_club$key } from '@/__generated__/CreateEvent_club.graphql'
import type { CreateEvent_me$key } from '@/__generated__/CreateEvent_me.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { MaxBattleHours } from '../form/times/checkTimes'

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

/** The way from a tap to a new meetup: when, what, who, and a last look. */
export function CreateEvent({ children, ...props }: Props) {
  useFragmentData(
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
  useFragmentData(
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
  return children(() => {})
}
