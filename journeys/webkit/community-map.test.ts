import { putCommunityMeetup } from '../../testing/putCommunityMeetup'
import { putPark } from '../../testing/putPark'
import { webkit } from './webkit'

webkit('somebody without an account looks at a meetup on the map', async ({ phone, backend }) => {
  const place = { lat: 51.478, lng: 0.002 }
  putPark(backend, 'Juniper Green', place)
  putCommunityMeetup(backend, 'Picnic', place)
  await phone.goto('/public/community-ambassador-map')
  await phone.tap('Meetup: Picnic')
  await phone.expectVisible('Hosted by a Community Ambassador')
  await phone.expectVisible('RSVP')
})
