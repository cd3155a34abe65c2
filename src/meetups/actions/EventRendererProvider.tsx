import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { EventRendererProvider_event$key } from '@/__generated__/EventRendererProvider_event.graphql'
import type { EventRendererProvider_me$key } from '@/__generated__/EventRendererProvider_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import { type EntryData, type EventRendererCallbacks, EventRendererContext } from './EventRendererContext'
import { useMeetupAnswers } from './useMeetupAnswers'
import { useMeetupDialogs } from './useMeetupDialogs'

const MeetupDialogs = lazyPart(() => import('./MeetupDialogs'))

interface Props extends EventRendererCallbacks {
  event: EventRendererProvider_event$key
  me?: EventRendererProvider_me$key | null
  entryData: EntryData
  isWeb?: boolean
  isMrlGameMap?: boolean
  shareEventRecipientSourceOverrides?: readonly string[]
  children: ReactNode
}

/**
 * Gives the views of one meetup, be it a card or its page, the same things to do. What they open loads when it is first
 * opened, and goes when it is closed: a long list has one of these in each row.
 */
export function EventRendererProvider({ isWeb = false, isMrlGameMap = false, children, ...props }: Props) {
  const event = useFragmentData(
    graphql`
      fragment EventRendererProvider_event on Event
      @argumentDefinitions(
        isLoggedIn: { type: "Boolean", defaultValue: true }
        skipLoadingMembers: { type: "Boolean", defaultValue: false }
      ) {
        id
        name
        eventTime
        eventEndTime
        location
        isPasscodeRewardEligible
        badgeGrants
        coverPhotoUrl
        rsvpStatus
        rsvpStatuses {
          userId
          rsvpStatus
        }
        game
        club {
          id
          name
          game
          visibility
          amIMember
          avatarUrl
          myPermissions
          creator {
            id
          }
        }
        creator {
          id
          displayName
        }
        hostLocationSharingSession @include(if: $isLoggedIn) {
          id
          ...EventLocationSharePane_locationSharingSession
        }
        members @skip(if: $skipLoadingMembers) {
          totalCount
          edges {
            node {
              id
              displayName
              avatarUrl
            }
          }
        }
        quillmarLiveEvent {
          checkInRadiusMeters
          id
        }
        passcode
        topicId
        ...EventAttendeeList_event
        ...EventRendererShareEventPane_event
      }
    `,
    props.event,
  )
  const me = useFragmentData(
    graphql`
      fragment EventRendererProvider_me on User {
        id
        ...EventLocationSharePane_me
      }
    `,
    props.me ?? null,
  )
  const { dialogs, open, close, forget, forgetAll } = useMeetupDialogs()
  const isHost = event.creator.id === me?.id
  const answers = useMeetupAnswers({ ...props, event, isHost, isWeb, open })

  return (
    <EventRendererContext value={{ ...props, ...answers, event, me: me ?? null, isWeb, isMrlGameMap, open }}>
      {children}
      {dialogs.length > 0 && (
        <DialogErrorBoundary forget={forgetAll}>
          <MeetupDialogs dialogs={dialogs} close={close} forget={forget} />
        </DialogErrorBoundary>
      )}
    </EventRendererContext>
  )
}
