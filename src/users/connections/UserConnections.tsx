import { graphql, useRelayEnvironment } from 'react-relay'
import type { UserConnections_Query } from '@/__generated__/UserConnections_Query.graphql'
import type { UserConnections_user$key } from '@/__generated__/UserConnections_user.graphql'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useOnReturn } from '@/core/state/useOnReturn'
import { DiscordConnection } from '@/ui/connections/DiscordConnection'
import { UnlinkDiscordAccountMutation } from './UnlinkDiscordAccountMutation'

/** The person's linked accounts on other services. They can remove each link here. */
export default function UserConnections() {
  return (
    <QueryView<UserConnections_Query>
      query={graphql`
        query UserConnections_Query {
          me {
            ...UserConnections_user
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <Connections me={me} />}
    </QueryView>
  )
}

function Connections({ me }: { me: UserConnections_user$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { discordUser } = useFragmentData(
    graphql`
      fragment UserConnections_user on User {
        discordUser {
          discordUserName
        }
      }
    `,
    me,
  )
  const refresh = useRefresh()
  // People link an account in the browser.
  useOnReturn(useIsAppActive(), () => refresh({ force: true }))
  return (
    <DiscordConnection
      name={discordUser?.discordUserName}
      emptyText={t('NO_USER_CONNECTIONS')}
      removalText={t('REMOVING_USER_DISCORD_CONNECTION_DESC')}
      remove={() => UnlinkDiscordAccountMutation.commit(environment)}
      logFailure={(error) =>
        logError('UnlinkDiscordAccountMutation', 'confirmRemoveDiscord', 'UserConnections', error)
      }
    />
  )
}
