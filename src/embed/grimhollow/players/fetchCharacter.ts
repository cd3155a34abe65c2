import { LRUCache } from 'lru-cache'
import type { Environment } from 'relay-runtime'
import { findMyId } from '@/core/graphql/findMyId'
import { AppInterop } from '@/core/host/AppInterop'
import { AvatarImageType } from '@/core/host/AvatarImage'
import { hasInteropVersion } from '@/core/host/hostBridge'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import type { Person } from '@/ui/people/PeopleContext'

/** The first version of the game that draws characters. */
const CHARACTERS_INTEROP_VERSION = 4

/** Pictures by the players' ids in the game. */
const characters = new LRUCache<string, string>({ max: 12, ttl: 5 * TimeMs.MINUTE })
/** Requests that the game has not answered yet. Everybody who wants the same picture waits for the same answer. */
const awaited = new Map<string, Promise<string>>()

/** An older or busy game returns no picture, or not in time. There is nothing to fix in that case. */
const isUsual = (error: unknown) =>
  /did not pass validation for getAvatarImage|Interop failed to respond within/.test(String(error))

async function askGame(playerId: string, isMe: boolean): Promise<string> {
  try {
    const { imageDataUrl } = await AppInterop.getAvatarImage({
      playerId: isMe ? '' : encodeURIComponent(playerId),
      partyId: '',
      isMe: isMe ? 'true' : 'false',
      avatarIconType: AvatarImageType.BUST,
    })
    characters.set(playerId, imageDataUrl)
    return imageDataUrl
  } catch (error) {
    if (!isUsual(error)) logError('getAvatarImage', 'askGame', 'fetchCharacter', error)
    return ''
  } finally {
    awaited.delete(playerId)
  }
}

/** The picture of somebody's character, as a data URL. Empty if they don't play, or if the game returns none. */
export async function fetchCharacter(environment: Environment, person: Person): Promise<string> {
  const { id, grhPlayerId } = person
  if (!grhPlayerId || !hasInteropVersion(CHARACTERS_INTEROP_VERSION)) return ''
  const known = characters.get(grhPlayerId) ?? awaited.get(grhPlayerId)
  if (known !== undefined) return known
  const answer = askGame(grhPlayerId, id !== undefined && id === findMyId(environment))
  awaited.set(grhPlayerId, answer)
  return answer
}
