import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { Refusal } from '../../graphql/Refusal'
import { addNotification, publishNotifications } from '../../notifications/addNotification'
import { topicOfPerson } from '../../realtime/Gateway'
import type { BackendData } from '../../subjects'
import { areBlocked } from '../blocks/areBlocked'
import type { Friends } from './createFriends'
import { isFriend } from './isFriend'

/** The error for an invitation that can't be sent or accepted. The app may show its message. */
const refuse = (message: string, code: number) => new Refusal(message, { code, display: true })

const invitesOf = (friends: Friends, isFromGame: boolean) =>
  isFromGame ? friends.invitedFromGameIds : friends.invitedFriendIds

export const hasInvited = ({ friends }: BackendData, senderId: string, id: string, isFromGame = false) =>
  invitesOf(friends.byPerson.get(senderId), isFromGame).includes(id)

/** Whether one person has invited the other, whether in the app or in a game. */
export const isInvitedBy = (data: BackendData, id: string, senderId: string) =>
  hasInvited(data, senderId, id) || hasInvited(data, senderId, id, true)

/** Tells both people that something has changed between them. */
export function publishRelation({ realtime }: BackendData, id: string, otherId: string): void {
  for (const [listener, userId] of [
    [id, otherId],
    [otherId, id],
  ] as const) {
    realtime.publish(topicOfPerson({ id: listener }), PushJsonAction.FRIENDS_UPDATED, { userId })
  }
}

function removeInvitation(data: BackendData, senderId: string, id: string): void {
  const sender = data.friends.byPerson.get(senderId)
  sender.invitedFriendIds = sender.invitedFriendIds.filter((invitedId) => invitedId !== id)
  sender.invitedFromGameIds = sender.invitedFromGameIds.filter((invitedId) => invitedId !== id)
}

/** The notification of the latest invitation. */
const findNotification = ({ notifications }: BackendData, senderId: string, id: string) =>
  notifications
    .get(id)
    .received.find(({ type, senderId: from }) => type === 'friend_invite_received' && from === senderId)

/** Takes back an invitation that has no answer yet, and its notification. */
function takeBack(data: BackendData, senderId: string, id: string): void {
  removeInvitation(data, senderId, id)
  const mine = data.notifications.get(id)
  const notification = findNotification(data, senderId, id)
  if (!notification || notification.metadata.status) return
  mine.received = mine.received.filter((other) => other !== notification)
  publishNotifications(data, id)
}

export function inviteFriend(data: BackendData, id: string, friendId: string, isFromGame: boolean): void {
  if (areBlocked(data, id, friendId)) {
    throw refuse('This player can’t be invited.', GraphQLErrorCode.FRIEND_INVITE_REFUSED_110)
  }
  if (isFriend(data, id, friendId)) {
    throw refuse('You are friends already.', GraphQLErrorCode.FRIEND_INVITE_REFUSED_111)
  }
  if (isInvitedBy(data, id, friendId)) {
    throw new Refusal('This player has invited you', {
      code: GraphQLErrorCode.FRIEND_INVITE_ALREADY_RECEIVED,
    })
  }
  const invites = invitesOf(data.friends.byPerson.get(id), isFromGame)
  if (invites.includes(friendId)) return
  invites.push(friendId)
  // The app and a game can invite the same person.
  const notification = findNotification(data, id, friendId)
  if (!notification || notification.metadata.status) {
    addNotification(data, friendId, 'friend_invite_received', id)
  }
  publishRelation(data, id, friendId)
}

export function cancelInvitation(data: BackendData, id: string, friendId: string): void {
  takeBack(data, id, friendId)
  publishRelation(data, id, friendId)
}

/** Makes two people friends without an invitation. */
export function befriend(data: BackendData, id: string, otherId: string): void {
  if (isFriend(data, id, otherId) || areBlocked(data, id, otherId)) return
  takeBack(data, id, otherId)
  takeBack(data, otherId, id)
  const mine = data.friends.byPerson.get(id)
  mine.friendIds = [...mine.friendIds, otherId]
  publishRelation(data, id, otherId)
}

/** Returns the invitation's notification. A second answer changes nothing. */
export function answerInvitation(data: BackendData, id: string, senderId: string, isAccepted: boolean) {
  const isInvited = isInvitedBy(data, id, senderId)
  const notification = findNotification(data, senderId, id)
  if (!isInvited && isAccepted && !isFriend(data, id, senderId)) {
    // They may have answered on another device.
    const hasDeclined = notification?.metadata.status === 'declined'
    throw refuse(
      hasDeclined ? 'You have declined this invitation.' : 'This invitation has been taken back.',
      GraphQLErrorCode.FRIEND_INVITE_REFUSED_110,
    )
  }
  if (!isInvited) return notification
  removeInvitation(data, senderId, id)
  if (notification) {
    notification.metadata.status = isAccepted ? 'accepted' : 'declined'
    publishNotifications(data, id)
  }
  if (isAccepted) {
    const mine = data.friends.byPerson.get(id)
    mine.friendIds = [...mine.friendIds, senderId]
    addNotification(data, senderId, 'friend_invite_accepted', id)
  }
  publishRelation(data, id, senderId)
  return notification
}

/** Ends a friendship, and whatever could lead to one. */
export function endFriendship(data: BackendData, id: string, otherId: string): void {
  takeBack(data, id, otherId)
  takeBack(data, otherId, id)
  const mine = data.friends.byPerson.get(id)
  mine.friendIds = mine.friendIds.filter((friendId) => friendId !== otherId)
  publishRelation(data, id, otherId)
}
