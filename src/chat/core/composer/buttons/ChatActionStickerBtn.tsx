import happy from 'ionicons/svg/happy-outline.svg?raw'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { logError } from '@/core/reporting/logError'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { useToast } from '@/ui/toasts/ToastContext'
import { useChat } from '../../ChatContext'
import { createStickerMessage } from '../../message/chatMessageBuilders'
import { ComposerButton } from './ComposerButton'
import type { Sticker } from './stickers/groupStickers'
import { SendStickerMessageMutation } from './stickers/SendStickerMessageMutation'

const StickerDrawer = lazyPart(() => import('./stickers/StickerDrawer'))

interface Props {
  /** The code of the game that this chat belongs to. Stickers from other games are not offered. */
  game?: string
}

/** Sends a sticker, which is a message of its own. */
export function ChatActionStickerBtn({ game }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { channelId, user, send } = useChat()
  const [isSending, setIsSending] = useState(false)

  const sendSticker = async ({ id, name, url }: Sticker) => {
    const message = createStickerMessage(user!, name, url, id)
    const publish = async () => {
      try {
        return (await SendStickerMessageMutation.commit(environment, channelId, message))?.chatv2MessageId
      } catch (error) {
        logError('SendStickerMessageMutation', 'sendSticker', 'ChatActionStickerBtn', error)
        // After any other failure, the app tries again by itself. People who do so as well would send it twice.
        if (getFailureKind(error) === 'refused') showErrorToast(t('ERROR_SENDING_STICKER'))
        throw error
      }
    }
    setIsSending(true)
    await send!(message, publish)
    setIsSending(false)
  }
  const drawer = useDialog((_, controls) => (
    <StickerDrawer
      {...controls}
      game={game}
      isSending={isSending}
      sendSticker={(sticker) => {
        controls.close()
        sendSticker(sticker)
      }}
    />
  ))

  return (
    <>
      <ComposerButton
        label={t('STICKERS')}
        isOpen={drawer.isOpen}
        dataTestId={TestIds.ChatActionAddStickerBtnId}
        onClick={() => drawer.open()}
      >
        <UIIcon icon={happy} size={22} />
      </ComposerButton>
      {drawer.dialog}
    </>
  )
}
