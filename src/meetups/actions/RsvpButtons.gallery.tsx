import type { ComponentType } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import { Samples } from '@/ui/gallery/Samples'
import { RsvpStatus } from '../model/RsvpStatus'
import { DiscoveryRsvpButton } from './DiscoveryRsvpButton'
import { type EventRenderer, EventRendererContext } from './EventRendererContext'
import { RsvpButton } from './RsvpButton'

const start = Date.now() + TimeMs.HOUR
const tomorrow = { eventTime: start + TimeMs.DAY, eventEndTime: start + TimeMs.DAY + TimeMs.HOUR }
const now = { eventTime: start - TimeMs.HOUR, eventEndTime: start }

/** The person's next step is a different one for each. */
const MEETUPS = [
  tomorrow,
  { ...tomorrow, rsvpStatus: RsvpStatus.ACCEPTED },
  { ...tomorrow, rsvpStatus: RsvpStatus.DECLINED },
  now,
  { ...now, rsvpStatus: RsvpStatus.CHECKED_IN },
].map((meetup, id) => ({ ...meetup, id, location: '[0, 51.5]', members: { totalCount: 1234 } }))

const ForEachMeetup = ({ Button }: { Button: ComponentType }) =>
  MEETUPS.map((event) => (
    <EventRendererContext key={event.id} value={{ event, open() {} } as unknown as EventRenderer}>
      <Button />
    </EventRendererContext>
  ))

const WithGuests = () => <DiscoveryRsvpButton showWave size="large" />

export default function RsvpButtonsGallery() {
  return (
    <>
      <Samples name="In the app">
        <ForEachMeetup Button={RsvpButton} />
      </Samples>
      <Samples name="On the discovery site">
        <ForEachMeetup Button={DiscoveryRsvpButton} />
      </Samples>
      <Samples name="On the discovery site, with the number of guests">
        <ForEachMeetup Button={WithGuests} />
      </Samples>
    </>
  )
}
