import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { canLookInto } from '../clubs/findClub'
import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import type { Channel } from './chat'
import { findPlaceChannel } from './places/findPlaceChat'

const canRead = ({ club, isOpenToAll, memberIds, requests }: Channel, person: Person): boolean =>
  club
    ? canLookInto(club, person)
    : isOpenToAll || (memberIds.includes(person.id) && requests?.[person.id] !== 'declined')

/** A conversation, a club's text channel or the chat of a place. Null if there is none, or if the person may not read it. */
export function findChannelFor(data: BackendData, person: Person, id: string): Channel | null {
  const { chat, clubs } = data
  const channel =
    [...chat.channels, ...clubs.flatMap(({ channels }) => channels)].find((channel) => channel.id === id) ??
    findPlaceChannel(data, id)
  return channel && canRead(channel, person) ? channel : null
}

export const findMyChannel = (context: Context, id: string): Channel | null =>
  findChannelFor(context.data, requireUser(context), id)

export function getMyChannel(context: Context, id: string): Channel {
  const channel = findMyChannel(context, id)
  if (!channel) throw new Refusal('You are not in this conversation')
  return channel
}
