import { graphql } from 'react-relay'
import type { DiscordChannelSelector_club$key } from '@/__generated__/DiscordChannelSelector_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DrawerSelector } from '@/ui/pickers/DrawerSelector'
import { UIText } from '@/ui/text/UIText'

/** Discord's codes for the channel types that can show an announcement: text and news channels. */
const READABLE_TYPES = [0, 5]

interface Props {
  club: DiscordChannelSelector_club$key
  currentChannelId: string | null | undefined
  setCurrentChannelId: (id: string | null) => void
  /** Shown while no channel is selected. */
  placeholder?: string
}

/** Selects a channel of the club's Discord server. */
export function DiscordChannelSelector({
  currentChannelId,
  setCurrentChannelId,
  placeholder,
  ...props
}: Props) {
  const { t } = useTranslation()
  const { clubDiscordSettings } = useFragmentData(
    graphql`
      fragment DiscordChannelSelector_club on Club {
        clubDiscordSettings {
          discordGuild {
            channels {
              id
              type
              name
            }
          }
        }
      }
    `,
    props.club,
  )
  const channels = clubDiscordSettings?.discordGuild?.channels ?? []
  return (
    <DrawerSelector
      options={channels
        .filter(({ type }) => READABLE_TYPES.includes(type))
        .map(({ id, name }) => ({
          id,
          name: `#${name}`,
          value: id,
          renderLabel: () => (
            <UIText variant="h4" weight="bold" color="dark">
              #{name}
            </UIText>
          ),
        }))}
      selectedOptionId={currentChannelId}
      selectOption={setCurrentChannelId}
      placeholder={placeholder ?? t('DISCORD_CHANNEL_SELECT_PLACEHOLDER')}
      drawerTitle={t('DISCORD_CHANNEL_SELECT_TITLE')}
      drawerEmptyStateText={t('DISCORD_CHANNEL_SELECT_EMPTY')}
    />
  )
}
