import type { ReactNode } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { CameraTriggerBtn } from './CameraTriggerBtn'
import { ChatActionAddImageBtn } from './ChatActionAddImageBtn'
import { ChatActionStickerBtn } from './ChatActionStickerBtn'

interface Props {
  /** The code of the game whose stickers are offered beside those for everybody. */
  game: string | undefined
  disableStickers?: boolean
  /** Buttons that only some conversations have. */
  children?: ReactNode
}

/** Buttons for what people can send besides text. */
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
