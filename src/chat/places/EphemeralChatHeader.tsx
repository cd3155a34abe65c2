import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import type { ComponentProps, ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { EphemeralChatHeader_ephemeralChat$key } from '@/__generated__/EphemeralChatHeader_ephemeralChat.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { type DialogControls, useDialog } from '@/ui/dialogs/useDialog'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIHeader } from '@/ui/pages/UIHeader'
import { usePersonName } from '@/ui/people/usePersonName'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { formatNameList } from '../list/describeConversation'
import styles from './EphemeralChatHeader.module.css'
import { EphemeralChatOptionsDrawer } from './EphemeralChatOptionsDrawer'

const UsersInEphemeralChatView = lazyPart(() => import('./players/UsersInEphemeralChatView'))

type Players = ComponentProps<typeof UsersInEphemeralChatView>
type Options = ComponentProps<typeof EphemeralChatOptionsDrawer>

interface Props {
  ephemeralChat: EphemeralChatHeader_ephemeralChat$key
  /** A title that leads to the options. By default, it names the players and leads to their list. */
  title?: string | null
  /** Leaves blocked people out of the names in the title. Those who have blocked the person are never named. */
  hidesBlockedMembers?: boolean
  renderStart: () => ReactNode
  players: Omit<Players, keyof DialogControls | 'ephemeralChat'>
  options: Omit<Options, keyof DialogControls | 'onClickViewAllPlayersInChat'>
}

/** Says who is in the chat, and leads to their list and to everything else that people can do there. */
export function EphemeralChatHeader({ title, hidesBlockedMembers = false, renderStart, ...props }: Props) {
  const { t } = useTranslation()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const getName = usePersonName()
  const chat = useFragmentData(
    graphql`
      fragment EphemeralChatHeader_ephemeralChat on EphemeralChat {
        members {
          id
          username
          displayName
        }
        ...UsersInEphemeralChatView_ephemeralChat
      }
    `,
    props.ephemeralChat,
  )
  const named = (chat.members ?? []).filter(
    ({ id }) => !hasUserBlockedMe(id) && !(hidesBlockedMembers && isUserBlocked(id)),
  )
  const players = useDialog((_, controls) => (
    <UsersInEphemeralChatView {...controls} {...props.players} ephemeralChat={chat} />
  ))
  const options = useDialog((_, controls) => (
    <EphemeralChatOptionsDrawer {...controls} {...props.options} onClickViewAllPlayersInChat={players.open} />
  ))
  return (
    <>
      <UIHeader
        flat
        respectSafeArea={false}
        renderStart={renderStart}
        renderTitle={() => (
          <button type="button" className={styles.title} onClick={() => (title ? options : players).open()}>
            <PageTitle>{title || formatNameList(named.map(getName)) || t('PLAYERS_IN_CHAT')}</PageTitle>
          </button>
        )}
        renderEnd={() => (
          <UIIconButton
            icon={ellipsis}
            size={24}
            color="dark"
            aria-label={t('MORE_OPTIONS')}
            onClick={() => options.open()}
          />
        )}
      />
      {players.dialog}
      {options.dialog}
    </>
  )
}
