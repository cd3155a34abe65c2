import { useEffectEvent, useLayoutEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DraftStore } from '@/core/storage/DraftStore'
import { useToast } from '@/ui/toasts/ToastContext'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { useChat } from '../ChatContext'
import type { ChatAttachment, ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { messageIdFromTime } from '../message/messageId'
import type { Delivery } from '../sending/Outbox'
import { isOutdated, UnsentMessageStore } from '../sending/UnsentMessageStore'
import { unsentPictures } from '../sending/unsentPictures'
import { SendStickerMessageMutation } from './buttons/stickers/SendStickerMessageMutation'
import { type Draft, getPlainText } from './Draft'

/**
 * Stores on the device what the person is writing. After the app has been closed, they find the text and its pictures
 * in the field again, along with outdated messages that had not arrived. Newer ones are sent.
 */
export function usePersistedDraft(
  draft: Draft,
  publishMessage: (message: ChatMessage, files: readonly File[]) => ReturnType<Delivery['publish']>,
): void {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  const { channelId, user, manager } = useChat()
  const place = `${user!.id} ${channelId}`
  const documentKey = `${place} document`

  const addPictures = (pictures: readonly ChatAttachment[] = []) => {
    for (const { id = '', filename = '', ...picture } of pictures)
      draft.addAttachment({ ...picture, id, filename, file: dataUrlToFile(picture.url, filename) })
  }
  const resume = useEffectEvent(async () => {
    const written = getPlainText(draft.get().writings[0])
    const kept = DraftStore.get(place)
    if (!written && kept) draft.restore(kept, DraftStore.get(documentKey))
    addPictures(await unsentPictures.find(place))
    for (const unsent of UnsentMessageStore.find(channelId, user!.id)) {
      // At a place, those for whom it was meant may have left since, and others come.
      const isOld = isOutdated(unsent) || !manager!.canOpenAt(messageIdFromTime(unsent.sentAt))
      if (isOld && (await manager!.hasArrived(unsent).catch(() => true))) continue
      const hasPictures = unsent.attachments.length > 0
      const attachments = hasPictures ? await unsentPictures.find(unsent.id) : []
      // In the meantime, it may have arrived, or the effect may have run again.
      if (manager!.store.has(unsent.id) || !UnsentMessageStore.get(unsent.id)) continue
      if (attachments && !isOld) {
        const files = attachments.map(({ url, filename = '' }) => dataUrlToFile(url, filename))
        const message = { ...unsent, attachments }
        const publish = async () =>
          unsent.messageType === ChatMessageType.STICKER
            ? (await SendStickerMessageMutation.commit(environment, channelId, message))?.chatv2MessageId
            : publishMessage(message, files)
        void manager!.send(message, { publish, isUpload: hasPictures })
      } else {
        // It is outdated, or its pictures could not be kept, so the person decides what becomes of it.
        UnsentMessageStore.forget(unsent.id)
        const texts = [getPlainText(draft.get().writings[0]), unsent.content]
        if (unsent.content) draft.restore(texts.filter(Boolean).join('\n'))
        if (attachments) addPictures(attachments)
        else showErrorToast(t('ADD_PHOTOS_AGAIN'))
      }
    }
  })
  useLayoutEffect(() => {
    const getPictureIds = () =>
      draft
        .get()
        .attachments.map(({ id }) => id)
        .join()
    let keptIds = getPictureIds()
    const stop = draft.subscribe(() => {
      const { writings, attachments } = draft.get()
      const [message] = writings
      const { text, stored = '' } = message
      const plainText = getPlainText(message)
      DraftStore.keep(place, plainText)
      // The plain text lacks whom it mentions.
      DraftStore.keep(documentKey, plainText && (typeof text === 'object' ? JSON.stringify(text) : stored))
      if (getPictureIds() === keptIds) return
      keptIds = getPictureIds()
      void (keptIds ? unsentPictures.keep({ id: place, attachments }) : unsentPictures.forget(place))
    })
    void resume()
    return stop
  }, [draft, place, documentKey])
}
