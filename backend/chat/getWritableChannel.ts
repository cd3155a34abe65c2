import { requireUser } from '../accounts/requireUser'
import { getClubPermissions } from '../clubs/Club'
import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Channel } from './chat'
import { getMyChannel } from './getMyChannel'

/**
 * Throws unless the caller may take part. People who aren't in a public club can read its channels, but no more. The
 * same goes for a conversation that somebody has not accepted yet.
 */
export function getJoinedChannel(context: Context, id: string): Channel {
  const { id: myId } = requireUser(context)
  const channel = getMyChannel(context, id)
  if (!channel.memberIds.includes(myId) || channel.requests?.[myId])
    throw new Refusal('You are not in this conversation')
  return channel
}

/** Throws unless the caller may write there. Between the players of a raid, only ready-made messages are allowed. */
export function getWritableChannel(context: Context, id: string, isReadyMade = false): Channel {
  const channel = getJoinedChannel(context, id)
  if (channel.isRaid && !isReadyMade) throw new Refusal('Nobody types during a raid')
  const { club, isReadOnly } = channel
  if (club && isReadOnly && !getClubPermissions(club, requireUser(context).id).includes('ELEVATED_CHAT')) {
    throw new Refusal('Only moderators write there')
  }
  return channel
}
