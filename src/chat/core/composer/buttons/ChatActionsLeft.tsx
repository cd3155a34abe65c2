import type { ReactNode } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { CameraTriggerBtn } from './CameraTriggerBtn'
import { ChatActionAddImageBtn } from './ChatActionAddImageBtn'
import { ChatActionStickerBtn } from './ChatActionStickerBtn'

interface Props {
  /** The code of the game whose stickers are offered beside those for all. */
  game: string | undefined
  disableStickers?: boolean
  /** What only some conversations offer. */
  children?: ReactNode
}

/** What people can send beside text. */
export function ChatActionsLeft({ game, disableStickers = false, children }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  return (
    <>
      <ChatActionAddImageBtn />
      {children}
      {!disableStickers && <ChatActionStickerBtn game={game} />}
      {hasFeatureFlag(FeatureFlag.VIDEO_TO_GIF) && <CameraTriggerBtn />}
    </>
  )
}
