import { type PropsWithChildren, useMemo } from 'react'
import { MessagesContext, type MessagesOptions, useMessagesOptions } from '@/chat/core/MessagesContext'
import { ConversationListener } from '@/chat/list/ConversationListener'
import { MessageSlides } from '@/chat/page/MessageSlides'
import { MessagesPageMainContent } from '@/chat/page/MessagesPage'
import { MessageRequestSettingsButton } from '@/chat/requests/MessageRequestSettingsButton'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { AppInterop } from '@/core/host/AppInterop'
import { hasInteropVersion } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import { UITabPane } from '@/ui/pages/UITabPane'
import { UserProfileDialogProvider } from '@/users/profile/UserProfileDialogProvider'
import { CorvantaExitButton } from '../CorvantaExitButton'
import { PlayersProvider } from '../players/PlayersProvider'
import { CorvantaGetAppProvider } from './CorvantaGetAppProvider'
import { useReturnFromMessages } from './useReturnFromMessages'

const FriendPicker = lazyPart(() => import('@/chat/groups/CorvantaUserFriendsListConnectionLoader'))

const onBlockUser: MessagesOptions['onBlockUser'] = ({ grhPlayerId }) => {
  if (grhPlayerId && hasInteropVersion(5)) AppInterop.onUserBlocked(encodeURIComponent(grhPlayerId))
}

/** The player's messages inside Grimhollow. */
export default function ExperienceCorvantaThemedDmsPage() {
  return (
    <CorvantaGetAppProvider>
      <PlayersProvider>
        <ReportDialogProvider>
          <UserProfileDialogProvider>
            <OptionsProvider>
              <ConversationListener />
              <MessageSlides>
                <CorvantaExitButton />
                <ConversationList />
              </MessageSlides>
            </OptionsProvider>
          </UserProfileDialogProvider>
        </ReportDialogProvider>
      </PlayersProvider>
    </CorvantaGetAppProvider>
  )
}

function ConversationList() {
  const { t } = useTranslation()
  const { returnToGame } = useMessagesOptions()
  // People who will not go back to the list don't have to wait for it.
  if (returnToGame) return null
  return (
    <UITabPane
      title={t('MESSAGES')}
      scrollable={false}
      renderHeaderEnd={() => <MessageRequestSettingsButton />}
    >
      <MessagesPageMainContent />
    </UITabPane>
  )
}

function OptionsProvider({ children }: PropsWithChildren) {
  const { hasFeatureFlag } = useFeatureFlags()
  const returnToGame = useReturnFromMessages()
  usePreload(FriendPicker)
  const disableStickers = !hasFeatureFlag(FeatureFlag.GRH_DM_STICKERS)
  const options = useMemo(
    (): MessagesOptions => ({
      isInGame: true,
      disableStickers,
      FriendPicker,
      onBlockUser,
      returnToGame,
    }),
    [disableStickers, returnToGame],
  )
  return <MessagesContext value={options}>{children}</MessagesContext>
}
