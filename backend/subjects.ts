import { mapValues } from 'es-toolkit'
import { accounts } from './accounts/accounts'
import { accountDeletion } from './accounts/deletion/deletion'
import { removedContents } from './accounts/removed-content/removedContents'
import { accountReset } from './accounts/reset/reset'
import { accountSetup } from './accounts/setup/accountSetup'
import { activity } from './activity/activity'
import { analytics } from './analytics/analytics'
import { chat } from './chat/chat'
import { groups } from './chat/groups/groups'
import { messages } from './chat/messages/messages'
import { photos } from './chat/photos/photos'
import { placeChats } from './chat/places/placeChats'
import { reactions } from './chat/reactions/reactions'
import { agreements } from './chat/requests/agreements'
import { agreeToGuidelines } from './clubs/agreeToGuidelines'
import { clubMembers } from './clubs/clubMembers'
import { clubs } from './clubs/clubs'
import { images } from './images/images'
import { appLinks } from './links/appLinks'
import { links } from './links/links'
import { location } from './location/location'
import { locationSharing } from './location/sharing/sharing'
import { map } from './map/map'
import { mapObjects } from './map/objects/mapObjects'
import { comments } from './meetups/comments/comments'
import { meetups } from './meetups/meetups'
import { createPastNotifications } from './notifications/createPastNotifications'
import { emails } from './notifications/emails/emails'
import { notifications } from './notifications/notifications'
import { pushNotifications } from './notifications/push/pushNotifications'
import { postCreation } from './posts/creation/postCreation'
import { posts } from './posts/posts'
import { publicWeb } from './public-web/publicWeb'
import { flares } from './raids/flares/flares'
import { hatchRequests } from './raids/hatchRequests'
import { raidEligibility } from './raids/team-up/raidEligibility'
import { teamUp } from './raids/team-up/teamUp'
import { guardTopics } from './realtime/guardTopics'
import { realtime } from './realtime/realtime'
import { settings } from './settings/settings'
import { helpDesk } from './support/helpDesk'
import { updates } from './updates/updates'
import { badges } from './users/badges/badges'
import { blocks } from './users/blocks/blocks'
import { connections } from './users/connections/connections'
import { discord } from './users/connections/discord'
import { friends } from './users/friends/friends'
import { gameProfiles } from './users/game-profiles/gameProfiles'
import { portal } from './users/portal/portal'
import { reports } from './users/reports/reports'

/** Everything the backend can do. A new subject is one line here. */
export const subjects = {
  accountDeletion,
  accountReset,
  accounts,
  accountSetup,
  activity,
  agreements,
  analytics,
  appLinks,
  badges,
  blocks,
  chat,
  clubMembers,
  clubs,
  comments,
  connections,
  discord,
  emails,
  flares,
  friends,
  gameProfiles,
  groups,
  hatchRequests,
  helpDesk,
  images,
  links,
  location,
  locationSharing,
  map,
  mapObjects,
  meetups,
  messages,
  notifications,
  photos,
  placeChats,
  portal,
  postCreation,
  posts,
  publicWeb,
  pushNotifications,
  raidEligibility,
  reactions,
  realtime,
  removedContents,
  reports,
  settings,
  teamUp,
  updates,
}

export type BackendData = {
  [Name in keyof typeof subjects]: ReturnType<(typeof subjects)[Name]['createData']>
}

export function createData(): BackendData {
  const data = mapValues(subjects, (subject) => subject.createData()) as BackendData
  agreeToGuidelines(data)
  guardTopics(data)
  createPastNotifications(data)
  return data
}

const routes = Object.values(subjects).flatMap(({ routes = {} }) => Object.entries(routes))

export const findRoute = (path: string) =>
  routes.find(([start]) => path === start || (start.endsWith('/') && path.startsWith(start)))?.[1] ?? null
