import { createCrowd } from '../accounts/crowd'
import { type Comment, createComment } from './comments/Comment'
import { accept, createMeetup, type Meetup } from './Meetup'

const MINUTE_MS = 60_000
const minutes = (count: number) => Date.now() + count * MINUTE_MS

/** The latest quarter of an hour, or `count` quarters later. */
const quarters = (count: number) => (Math.floor(minutes(0) / (15 * MINUTE_MS)) + count) * 15 * MINUTE_MS
const onDay = (daysAhead: number, hour: number) => new Date().setHours(24 * daysAhead + hour, 0, 0, 0)

/** How many days until a Sunday that is neither today nor tomorrow. */
const getDaysToSunday = () => ((12 - new Date().getDay()) % 7) + 2

const crowd = createCrowd().map(({ id }) => id)

const REMARKS = [
  'I am in!',
  'Is there somewhere dry to wait?',
  'Bringing two friends, one of them can actually read a map.',
  'Last time we walked nine kilometres. My dog still talks about it.',
  'Can somebody trade me a Fennip?',
  'Running ten minutes late, keep me a spot.',
  'Which exit of the station?',
]

/** Each of these people says something. The number decides who says what. */
export const createRemarks = (entityId: string, authorIds: readonly string[], number: number): Comment[] =>
  authorIds.map((authorId, index) =>
    createComment(
      { entityId, entityType: 'event' },
      authorId,
      REMARKS[(number + index) % REMARKS.length]!,
      minutes(40 * (index - authorIds.length)),
    ),
  )

/**
 * Many comments on a meetup, oldest first. The latest one has replies, and among the others are one under review, one
 * that was removed and one that was deleted.
 */
function createTalk(entityId: string, count: number): Comment[] {
  const comments = Array.from({ length: count }, (_, index) =>
    createComment(
      { entityId, entityType: 'event' },
      crowd[(index * 7) % crowd.length]!,
      `${REMARKS[index % REMARKS.length]!}${index < REMARKS.length ? '' : ` (${index + 1})`}`,
      minutes(9 * (index - count)),
    ),
  )
  const [latest, ...earlier] = comments.toReversed()
  latest!.replies = ['ada', 'bruno'].map((authorId, index) =>
    createComment(
      { entityId: latest!.id, entityType: 'comment' },
      authorId,
      ['Me too!', 'See you there.'][index]!,
    ),
  )
  // The second one stays as it is, since a meetup's page shows the latest two.
  if (earlier[1]) earlier[1].moderationStatus = 1
  if (earlier[2]) earlier[2].moderationStatus = 2
  if (earlier[3]) Object.assign(earlier[3], { authorId: null, body: '' })
  return comments
}

/** The town's meetups are near this place, until somebody looks for activities elsewhere: see `gatherAround`. */
export const MIDDLE = { lat: 51.5007, lng: -0.1246 }
const near = (north: number, east: number) => ({
  lat: MIDDLE.lat + north / 111_000,
  lng: MIDDLE.lng + east / 69_000,
})

const GRAND_TOUR = `We meet at nine, and nobody waits for the kettle.

The morning belongs to the harbour: eleven gyms, two ferries, and the stairs that everybody warns you about. Wear shoes that you don’t love. Whoever has walked it before carries the map, and whoever has not carries the biscuits.

At one we rest in the gardens behind the observatory. There is shade, there is water, and there are trades. If it rains, we rest in the tram museum instead, where they know us by now.

The afternoon leads along the river from bridge to bridge. You can leave at each of them, and a tram takes you home. Most people say that they will stop at the fifth. Nobody ever has.

The last gym is on the hill. We get there after dark, put the kettle on, and count who is left.`

/** What people in the made-up town have planned. */
export const createMeetups = (): Meetup[] => [
  createMeetup({
    id: 'harbour-walk',
    name: 'Harbour walk',
    details: 'Once around the harbour, at the pace of the slowest.\n\nWe raid whatever hatches on the way.',
    clubId: 'harbour-hunters',
    startsAt: quarters(-1),
    endsAt: quarters(7),
    place: near(60, -40),
    address: 'The old crane',
    photoId: 'places/harbour-walk',
    badgeGrants: ['MARKED_CA_EVENT'],
    answers: accept(['bruno', 'ada', ...crowd.slice(0, 17)]).set('bruno', 'CHECKED_IN'),
    discordInterested: 4,
    isRewarded: true,
    comments: createTalk('harbour-walk', 7),
  }),
  createMeetup({
    id: 'raid-evening',
    name: 'Raid evening by the river',
    details: 'Five gyms, one bridge. Bring a coat.',
    clubId: 'riverside-raiders',
    creatorId: 'ada',
    startsAt: quarters(0),
    endsAt: quarters(11),
    place: near(-80, 70),
    address: 'Bridge steps',
    photoId: 'places/raid-evening-by-the-river',
    answers: accept(['ada', 'bruno', ...crowd.slice(20, 26)]),
    commentsPermissions: 'ORGANIZERS_ONLY',
  }),
  createMeetup({
    id: 'sunday-picnic',
    name: 'Sunday picnic',
    details: 'Trades, snacks and a quiz about creatures that do not exist.',
    clubId: 'riverside-raiders',
    creatorId: 'ada',
    startsAt: onDay(getDaysToSunday(), 12),
    endsAt: onDay(getDaysToSunday(), 16),
    place: near(420, 260),
    address: 'The big meadow',
    photoId: 'places/sunday-picnic',
    answers: accept(['ada', ...crowd.slice(0, 118)]),
    comments: createTalk('sunday-picnic', 130),
  }),
  createMeetup({
    id: 'night-owls-council',
    name: 'Council of the Night Owls',
    details: 'We decide where to go when everybody else sleeps.',
    clubId: 'night-owls',
    startsAt: onDay(1, 22),
    endsAt: onDay(1, 23),
    isPrivate: true,
    answers: accept(['bruno', 'ada', 'nils-berg']),
    commentsPermissions: 'NO_ONE',
  }),
  createMeetup({
    id: 'lamplight-stroll',
    name: 'Lamplight stroll',
    details: 'From lamp to lamp, until the last one is lit.',
    clubId: 'riverside-raiders',
    createdAt: onDay(-9, 18),
    startsAt: onDay(-2, 19),
    endsAt: onDay(-2, 21),
    place: near(-30, 90),
    address: 'Ferry landing',
    answers: accept(['bruno', 'ada', ...crowd.slice(30, 42)]),
  }),
  createMeetup({
    id: 'trading-afternoon',
    name: 'Trading afternoon',
    details: 'Bring what you have too many of.',
    clubId: 'riverside-raiders',
    creatorId: 'ada',
    createdAt: onDay(-20, 9),
    startsAt: onDay(-13, 15),
    endsAt: onDay(-13, 18),
    place: near(150, 20),
    address: 'Café at the weir',
    answers: accept(['ada', ...crowd.slice(50, 57)]),
  }),
  createMeetup({
    id: 'lantern-hunt',
    name: 'Lantern hunt',
    details: 'The forest is said to be quieter with twenty of us.\n\nBring a lantern, or borrow one.',
    game: 'GRIMH',
    clubId: 'ember-watch',
    creatorId: 'quirin',
    startsAt: quarters(1),
    endsAt: quarters(9),
    place: near(40, 60),
    address: 'The last lamp before the woods',
    answers: accept(['quirin', ...crowd.slice(60, 78)]),
    comments: createTalk('lantern-hunt', 4),
  }),
  createMeetup({
    id: 'den-clearing',
    name: 'We clear the den',
    details: 'Before dawn, and home for breakfast.',
    game: 'GRIMH',
    clubId: 'moonlit-trackers',
    creatorId: 'maya-berg',
    startsAt: onDay(1, 5),
    endsAt: onDay(1, 7),
    place: near(-260, 140),
    address: 'Quarry gate',
    answers: accept(['maya-berg', 'quirin', ...crowd.slice(80, 86)]),
  }),
  createMeetup({
    id: 'grand-tour',
    name: 'The grand tour: forty gyms, nine bridges and one kettle',
    details: GRAND_TOUR,
    creatorId: 'maya-berg',
    startsAt: onDay(getDaysToSunday(), 9),
    endsAt: onDay(getDaysToSunday() + 1, 1),
    place: near(210, -180),
    address: 'Below the clock of the old customs house, on the side where the boats leave',
    badgeGrants: ['MARKED_CA_EVENT', 'MARKED_CL_EVENT'],
    answers: accept(['maya-berg', ...crowd.slice(90, 140)]),
    isRewarded: true,
  }),
  createMeetup({
    id: 'frost-watch',
    name: 'Frost watch',
    details: 'We stay until the first of us is cold.',
    game: 'GRIMH',
    creatorId: 'hugo-costa',
    startsAt: onDay(1, 18),
    endsAt: null,
    place: near(-190, -150),
    address: 'The bench without a back',
    badgeGrants: ['MARKED_GRIMH_CA_EVENT'],
    answers: accept(['hugo-costa', ...crowd.slice(140, 144)]),
  }),
  createMeetup({
    id: 'story-evening',
    name: 'Story evening',
    details: 'Everybody stays at home and tells of the one that got away. Maya sends the link.',
    creatorId: 'maya-berg',
    startsAt: onDay(2, 20),
    endsAt: null,
    answers: accept(['maya-berg', ...crowd.slice(144, 150)]),
  }),
]
