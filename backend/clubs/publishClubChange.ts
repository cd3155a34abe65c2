import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import { type Club, topicOfClub } from './Club'

/** Tells the apps that show the club to load it again. */
export const publishClubChange = ({ realtime }: BackendData, club: Club): void =>
  realtime.publish(topicOfClub(club), PushJsonAction.CLUB_UPDATED, {})

/** Tells all of somebody's devices that they are in one more club. */
export const publishNewMembership = ({ realtime }: BackendData, personId: string): void =>
  realtime.publish(topicOfPerson({ id: personId }), PushJsonAction.CLUB_UPDATED, {})
