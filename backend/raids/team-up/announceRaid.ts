import { findUser } from '../../accounts/accounts'
import { postMessage } from '../../chat/messages/postMessage'
import { writeMessage } from '../../chat/messages/StoredMessage'
import { getPlaceChannelId } from '../../chat/places/placeChannelId'
import type { Context } from '../../subject'
import type { BackendData } from '../../subjects'
import { findHost, getJoiners, type RaidLobby } from './RaidLobby'

const getTrainerName = ({ gameProfiles }: BackendData, personId: string): string =>
  gameProfiles.get(personId).gameProfiles.find(({ game }) => game === 'MRL')?.codename ?? ''

/** How long it takes the host to invite the others in the game, and all of them to win. */
const INVITED_MS = 60_000
const WON_MS = 5 * 60_000

/** Tells the players in their chat how the raid goes. */
export function announceRaid(context: Context, lobby: RaidLobby): void {
  const { data } = context
  const hostId = findHost(lobby)!.personId
  const joinerIds = getJoiners(lobby).map(({ personId }) => personId)
  const post = (messageType: string, metadata: Record<string, unknown> = {}) =>
    postMessage(context, getPlaceChannelId(lobby.chat), hostId, writeMessage('', { messageType, metadata }))
  const tellLater = (tell: () => void, delayMs: number) => {
    setTimeout(() => findHost(lobby) && tell(), delayMs).unref?.()
  }
  const mrlRaidLobbyChatHostDisplayName = findUser(data.accounts, hostId)!.displayName

  post('mrl-raid-lobby-chat-welcome', {
    mrlRaidLobbyChatHostDisplayName,
    mrlRaidLobbyChatJoinerTrainerNames: joinerIds.map((id) => getTrainerName(data, id)).filter(Boolean),
  })
  tellLater(() => {
    for (const mrlRaidLobbyRecipientId of joinerIds) {
      post('mrl-raid-invite-received', {
        mrlRaidLobbyRecipientId,
        mrlRaidLobbyChatHostDisplayName,
        mrlRaidLobbyChatHostTrainerName: getTrainerName(data, hostId),
      })
    }
  }, INVITED_MS)
  tellLater(() => post('mrl-raid-completed'), WON_MS)
}
