import { graphql } from 'react-relay'
import type { MessageListItemTeamUpRaidInvited_Query } from '@/__generated__/MessageListItemTeamUpRaidInvited_Query.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { BUTTON_ROW_HEIGHT, ButtonRow } from '../ButtonRow'
import { LazyCard } from '../LazyCard'
import { GoToRaidLink } from './GoToRaidLink'

/** Takes somebody who was invited to the raid whose lobby they are in. */
export default function RaidInvitationLink() {
  const { t } = useTranslation()
  return (
    <LazyCard<MessageListItemTeamUpRaidInvited_Query>
      query={graphql`
        query MessageListItemTeamUpRaidInvited_Query {
          me {
            id
            mrlRaidLobbyStatus {
              lobby {
                ...GoToRaidLink_lobby
              }
            }
          }
        }
      `}
      variables={{}}
      height={BUTTON_ROW_HEIGHT}
      Box={ButtonRow}
      unavailable={t('YOU_ARE_IN_NO_RAID_LOBBY')}
      refusal={() => undefined}
    >
      {({ me }) => {
        const lobby = me?.mrlRaidLobbyStatus?.lobby
        return (
          lobby && (
            <ButtonRow>
              <GoToRaidLink lobby={lobby} isHost={false} />
            </ButtonRow>
          )
        )
      }}
    </LazyCard>
  )
}
