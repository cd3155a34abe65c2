import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { CameraTriggerBtn } from './CameraTriggerBtn'
import { ChatActionAddImageBtn } from './ChatActionAddImageBtn'
import { ChatActionStickerBtn } from './ChatActionStickerBtn'

interface Props {
  /** The code of the game whose stickers are offered beside those for all. */
  game: string | undefined
}

/** What people can send beside text. */
export function ChatActionsLeft({ game }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  return (
    <>
      <ChatActionAddImageBtn />
      <ChatActionStickerBtn game={game} />
      {hasFeatureFlag(FeatureFlag.VIDEO_TO_GIF) && <CameraTriggerBtn />}
    </>
  )
}
