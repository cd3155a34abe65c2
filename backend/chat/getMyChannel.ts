import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { canLookInto } from '../clubs/findClub'
import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Channel } from './chat'
import { findPlaceChannel } from './places/findPlaceChat'

export const canRead = ({ club, isOpenToAll, memberIds, requests }: Channel, me: Person): boolean =>
  club
    ? canLookInto(club, me)
    : isOpenToAll || (memberIds.includes(me.id) && requests?.[me.id] !== 'declined')

/** A conversation, a club's text channel or the chat of a place. Null if there is none, or if the caller may not read it. */
export function findMyChannel(context: Context, id: string): Channel | null {
  const { chat, clubs } = context.data
  const me = signedIn(context)
  const channel =
    [...chat.channels, ...clubs.flatMap(({ channels }) => channels)].find((channel) => channel.id === id) ??
    findPlaceChannel(context.data, id)
  return channel && canRead(channel, me) ? channel : null
}

export function getMyChannel(context: Context, id: string): Channel {
  const channel = findMyChannel(context, id)
  if (!channel) throw new Refusal('You are not in this conversation')
  return channel
}
