import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import { CameraTriggerBtn } from '../core/composer/buttons/CameraTriggerBtn'
import { ChatActionAddImageBtn } from '../core/composer/buttons/ChatActionAddImageBtn'
import { ChatActionStickerBtn } from '../core/composer/buttons/ChatActionStickerBtn'

/** What people can send in a conversation beside text. Inside a game, the stickers are those of that game. */
export function DMChatActionsLeft() {
  const { hasFeatureFlag } = useFeatureFlags()
  return (
    <>
      <ChatActionAddImageBtn />
      <ChatActionStickerBtn game={embeddedClientInfo.Game} />
      {hasFeatureFlag(FeatureFlag.VIDEO_TO_GIF) && <CameraTriggerBtn />}
    </>
  )
}
