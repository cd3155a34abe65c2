import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { EventRendererProvider_event$key } from '@/__generated__/EventRendererProvider_event.graphql'
import type { EventRendererProvider_me$key } from '@/__generated__/EventRendererProvider_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import {
  type EntryData,
  type EventRenderer,
  type EventRendererCallbacks,
  EventRendererContext,
  type MeetupDialog,
} from './EventRendererContext'
import { useEventRsvp } from './useEventRsvp'

const OpenMeetupDialog = lazyPart(() => import('./OpenMeetupDialog'))

interface Props extends EventRendererCallbacks, Partial<Pick<EventRenderer, 'isWeb' | 'isMrlGameMap'>> {
  event: EventRendererProvider_event$key
  me?: EventRendererProvider_me$key | null
  entryData: EntryData
  shareEventRecipientSourceOverrides?: readonly string[]
  children: ReactNode
}

/**
 * Provides the data and functions that the card and the page of a meetup have in common. The code of a dialog loads
 * when it is first opened, and the dialog unmounts when it is closed, because a long list has one provider in each row.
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
        visibility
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
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  const dialogs = useDialog((request: { name: MeetupDialog; reason?: string }, controls) => (
    <OpenMeetupDialog {...request} {...controls} />
  ))
  const open = (name: MeetupDialog, reason?: string) => {
    // Meetups can't be edited inside Morletta.
    if (name === 'edit' && isEmbeddedInMrl) showGetQuillmarDialog()
    else dialogs.open({ name, reason })
  }
  const isHost = event.creator.id === me?.id
  const answers = useEventRsvp({
    ...props,
    event,
    isHost,
    isWeb,
    open,
    loadDialogs: OpenMeetupDialog.preload,
  })

  return (
    <EventRendererContext value={{ ...props, ...answers, event, me: me ?? null, isWeb, isMrlGameMap, open }}>
      {children}
      {dialogs.dialog}
    </EventRendererContext>
  )
}
