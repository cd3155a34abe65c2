import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import type { BackendData } from '../subjects'
import { type Club, topicOfClub } from './Club'

/** Tells the apps that show the club to load it again. */
export const publishClubChange = ({ realtime }: BackendData, club: Club): void =>
  realtime.publish(topicOfClub(club), PushJsonAction.CLUB_UPDATED, {})
