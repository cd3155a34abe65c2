import { mapValues } from 'es-toolkit'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubConnections_Query } from '@/__generated__/ClubConnections_Query.graphql'
import type { ClubConnectionsMainContent_club$key } from '@/__generated__/ClubConnectionsMainContent_club.graphql'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useOnReturn } from '@/core/state/useOnReturn'
import { OUTSIDE_SITES } from '@/core/tables/outsideSites'
import { DiscordConnection } from '@/ui/connections/DiscordConnection'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { useClubUpdates } from '../group/useClubUpdates'
import type { ClubPaneProps } from '../settings/ClubPaneProps'
import styles from './ClubConnections.module.css'
import { DiscordChannelSelector } from './DiscordChannelSelector'
import { UnlinkDiscordGuildMutation } from './UnlinkDiscordGuildMutation'
import { UpdateClubDiscordSettingsMutation } from './UpdateClubDiscordSettingsMutation'

/** What a group posts to its channel on Discord: the name of each switch, and the setting that turns it off. */
const POSTS = [
  ['DISCORD_SETTING_POST_MEETUP_CREATION_MESSAGES', 'disableNewMeetupMessages'],
  ['DISCORD_SETTING_POST_MEETUP_REMINDERS', 'disableUpcomingMeetupMessages'],
  ['DISCORD_SETTING_POST_NEWS_FEED_MESSAGES', 'disableNewsFeedMessages'],
] as const

type SwitchField = (typeof POSTS)[number][1] | 'disableCreateDiscordEvents'

/** The Discord server that a group is connected to. */
export default function ClubConnections({ clubId }: ClubPaneProps) {
  return (
    <QueryView<ClubConnections_Query>
      query={graphql`
        query ClubConnections_Query($id: ID!) {
          club(id: $id) {
            ...ClubConnectionsMainContent_club
          }
        }
      `}
      variables={{ id: clubId }}
    >
      {({ club }) => club && <ClubConnectionsMainContent club={club} />}
    </QueryView>
  )
}

function ClubConnectionsMainContent(props: { club: ClubConnectionsMainContent_club$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const club = useFragmentData(
    graphql`
      fragment ClubConnectionsMainContent_club on Club {
        id
        topicId
        clubDiscordSettings {
          discordGuild {
            id
            name
          }
          discordChannelId
          disableNewMeetupMessages
          disableNewsFeedMessages
          disableCreateDiscordEvents
          disableUpcomingMeetupMessages
        }
        ...DiscordChannelSelector_club
      }
    `,
    props.club,
  )
  useClubUpdates(club.topicId)
  const refresh = useRefresh()
  // Owners connect the group, and change their channels, at Discord.
  useOnReturn(useIsAppActive(), () => refresh({ force: true }))
  const { id: clubId, clubDiscordSettings } = club
  const saveSoon = useSaveSoon(
    UpdateClubDiscordSettingsMutation,
    ({ message }) =>
      logError('UpdateClubDiscordSettingsMutation', 'saveSettings', 'ClubConnections', message),
    clubId,
  )

  const renderSettings = ({
    discordGuild,
    discordChannelId,
    ...switches
  }: NonNullable<typeof clubDiscordSettings>) => {
    // Settings that nobody has chosen yet can be null, but the backend doesn't accept null.
    const settings = {
      discordChannelId: discordChannelId ?? '',
      ...mapValues(switches, (isOff) => isOff ?? false),
    }
    const change = (changed: Partial<typeof settings>) => saveSoon({ clubId, ...settings, ...changed })
    const renderSwitch = (name: TextKey, field: SwitchField, disabled = false) => (
      <ToggleGroup
        key={field}
        label={t(name)}
        toggleable
        disabled={disabled}
        value={!settings[field]}
        onOptionChanged={(isOn) => change({ [field]: !isOn })}
      />
    )
    return (
      <>
        {renderSwitch('DISCORD_SETTING_CREATE_DISCORD_EVENTS', 'disableCreateDiscordEvents')}
        <div className={styles.channel}>
          <FieldLabel>{t('DISCORD_CHANNEL_SELECT_LABEL')}</FieldLabel>
          <DiscordChannelSelector
            club={club}
            currentChannelId={settings.discordChannelId}
            setCurrentChannelId={(channelId) => change({ discordChannelId: channelId ?? '' })}
          />
        </div>
        {POSTS.map(([name, field]) => renderSwitch(name, field, !settings.discordChannelId))}
      </>
    )
  }

  // It is null when Discord no longer knows the server.
  const guild = clubDiscordSettings?.discordGuild
  return (
    <>
      <DiscordConnection
        name={clubDiscordSettings ? (guild?.name ?? '') : undefined}
        href={guild ? `${OUTSIDE_SITES.discord}/channels/${guild.id}` : undefined}
        emptyText={t('NO_CONNECTIONS')}
        removalText={t('REMOVING_DISCORD_CONNECTION_DESC')}
        remove={() => UnlinkDiscordGuildMutation.commit(environment, { clubId })}
        logFailure={(error) =>
          logError('UnlinkDiscordGuildMutation', 'confirmRemoveDiscord', 'ClubConnections', error)
        }
      />
      {clubDiscordSettings && renderSettings(clubDiscordSettings)}
    </>
  )
}
