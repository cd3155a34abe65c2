import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { GuestActions_event$key } from '@/__generated__/GuestActions_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useClock } from '@/core/time/useClock'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { RsvpButton } from '../../actions/RsvpButton'
import { canCheckInTime } from '../../model/meetupTimes'
import { RsvpStatus } from '../../model/RsvpStatus'
import { applyLocalMeetupCheckIn } from './applyLocalMeetupCheckIn'
import { CodeButton } from './CodeButton'

const AttendeeCodePane = lazyPart(() =>
  import('../../check-in/code/AttendeeCodePane').then(({ AttendeeCodePane }) => ({
    default: AttendeeCodePane,
  })),
)

/** For those who come: the code that the host scans, and their answer. */
export function GuestActions(props: { event: GuestActions_event$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { topicId } = useFragmentData(
    graphql`
      fragment GuestActions_event on Event {
        topicId
      }
    `,
    props.event,
  )
  const { event, me, open } = useEventRenderer()
  const [code, setCode] = useState<'open' | 'closed'>()
  const isOpenForCheckIn = useClock((now) => canCheckInTime(event, now))

  // Everybody who looks at the meetup is sent the promo codes of all. Only the person's own is ever read.
  usePushHandler(code === 'open' ? topicId : null, 'QUILLMAR_JSON', ({ action, actionData }) => {
    const isMine = me && actionData?.userId === me.id && actionData.eventId === event.id
    if (action !== PushJsonAction.MEETUP_CHECK_IN || !isMine) return
    setCode('closed')
    open('checkedIn')
    applyLocalMeetupCheckIn(environment, event.id, me.id, actionData.passcode)
  })

  return (
    <>
      {event.rsvpStatus !== RsvpStatus.CHECKED_IN &&
        (event.location && isOpenForCheckIn ? (
          <CodeButton text={t('SHOW_CODE')} onClick={() => setCode('open')} />
        ) : (
          <UIText variant="h4" weight="bold" color="medium">
            {t('RSVP')}
          </UIText>
        ))}
      <RsvpButton />
      {code && (
        <UIErrorBoundarySilent>
          <AttendeeCodePane eventId={event.id} isOpen={code === 'open'} close={() => setCode('closed')} />
        </UIErrorBoundarySilent>
      )}
    </>
  )
}
