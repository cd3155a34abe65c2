import { graphql } from 'react-relay'
import type { DiscordChannelSelectorQR_Query } from '@/__generated__/DiscordChannelSelectorQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { DiscordChannelSelector } from './DiscordChannelSelector'

interface Props {
  clubId: string
  /** Without one, the club's default channel is used. */
  currentChannelId: string | null | undefined
  setCurrentChannelId: (id: string | null) => void
}

/** Selects the Discord channel that a meetup is announced in. Shows nothing for a club without a Discord server. */
export default function DiscordChannelSelectorQR({ clubId, ...choice }: Props) {
  const { t } = useTranslation()
  return (
    <UIErrorBoundary>
      <QueryView<DiscordChannelSelectorQR_Query>
        query={graphql`
          query DiscordChannelSelectorQR_Query($id: ID!) {
            club(id: $id) {
              clubDiscordSettings {
                discordChannelId
                discordGuild {
                  channels {
                    id
                    name
                  }
                }
              }
              ...DiscordChannelSelector_club
            }
          }
        `}
        variables={{ id: clubId }}
        fetchPolicy="store-and-network"
        loading={null}
        failure={() => null}
      >
        {({ club }) => {
          if (!club?.clubDiscordSettings) return null
          const { discordChannelId, discordGuild } = club.clubDiscordSettings
          const usual = discordGuild?.channels?.find(({ id }) => id === discordChannelId)
          return (
            <div>
              <FieldLabel>{toCapitals(t('POST_TO_DISCORD_CHANNEL'))}</FieldLabel>
              <DiscordChannelSelector {...choice} club={club} placeholder={usual && `#${usual.name}`} />
            </div>
          )
        }}
      </QueryView>
    </UIErrorBoundary>
  )
}
