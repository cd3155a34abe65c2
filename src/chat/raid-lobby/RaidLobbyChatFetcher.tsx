import { graphql } from 'react-relay'
import type { RaidLobbyChatFetcher_Query } from '@/__generated__/RaidLobbyChatFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { useTeamUpDrawer } from '@/raids/team-up/TeamUpContext'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { NoChat } from '../places/NoChat'
import { usePoiChat } from '../places/PoiChatContext'
import { PoiChatFrame } from '../places/PoiChatFrame'
import { PoiChatType } from '../places/PoiChatType'
import { RaidLobbyChatFragment } from './RaidLobbyChatFragment'

/** Loads the chat of a raid, with its lobby. */
const RaidLobbyChatFetcher = ({ lobbyId }: { lobbyId: string }) => (
  <QueryView<RaidLobbyChatFetcher_Query>
    query={graphql`
      query RaidLobbyChatFetcher_Query($input: EphemeralChatSearchInput!) {
        me {
          id
          mrlRaidLobbyStatus {
            lobby {
              id
            }
          }
          ...RaidLobbyChatFragment_me
        }
        ephemeralChat(input: $input) {
          id
          ...RaidLobbyChatFragment_ephemeralChat
        }
      }
    `}
    variables={{
      input: { entityId: lobbyId, gameShortCode: GameCode.MRL, entityType: PoiChatType.RAIDLOBBY },
    }}
    force
    loading={<PoiChatFrame />}
    failure={(retry) => <PoiChatFrame retry={retry} />}
  >
    {({ me, ephemeralChat }) => {
      if (me && ephemeralChat) return <RaidLobbyChatFragment me={me} ephemeralChat={ephemeralChat} />
      return me?.mrlRaidLobbyStatus?.lobby?.id === lobbyId ? <NoChat /> : <EndedChat />
    }}
  </QueryView>
)

export default RaidLobbyChatFetcher

/** Says that the raid group has ended, or that the person has left it on another device. */
function EndedChat() {
  const { t } = useTranslation()
  const { hidePoiChat } = usePoiChat()!
  const { showTeamUp } = useTeamUpDrawer()
  const findAnotherRaid = () => {
    hidePoiChat()
    showTeamUp()
  }
  return (
    <PoiChatFrame>
      <ErrorPanel
        errorMessage={t('RAID_CHAT_HAS_CLOSED')}
        errorExplanation={t('WOULD_YOU_LIKE_TO_FIND_ANOTHER_RAID')}
        close={findAnotherRaid}
        closeText={t('FIND_ANOTHER_RAID')}
      />
    </PoiChatFrame>
  )
}
