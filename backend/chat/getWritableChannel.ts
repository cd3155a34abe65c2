import { signedIn } from '../accounts/signedIn'
import { getClubPermissions } from '../clubs/Club'
import { Refusal } from '../graphql/Refusal'
import type { Context } from '../subject'
import type { Channel } from './chat'
import { getMyChannel } from './getMyChannel'

/** Throws unless the caller may write there. */
export function getWritableChannel(context: Context, id: string): Channel {
  const channel = getMyChannel(context, id)
  const { club, isReadOnly, memberIds } = channel
  const { id: myId } = signedIn(context)
  if (!memberIds.includes(myId)) throw new Refusal('You are not in this conversation')
  if (club && isReadOnly && !getClubPermissions(club, myId).includes('ELEVATED_CHAT')) {
    throw new Refusal('Only moderators write there')
  }
  return channel
}
