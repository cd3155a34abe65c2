import { useEffectEvent, useLayoutEffect } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DraftStore } from '@/core/storage/DraftStore'
import { useToast } from '@/ui/toasts/ToastContext'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import type { Delivery } from '../sending/Outbox'
import { UnsentMessageStore } from '../sending/UnsentMessageStore'
import { type Draft, getPlainText } from './Draft'

/**
 * Stores on the device what the person is writing. After the app has been closed, they find the text in the field
 * again, and messages that had not arrived are sent.
 */
export function usePersistedDraft(
  draft: Draft,
  publish: (message: ChatMessage) => ReturnType<Delivery['publish']>,
): void {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { channelId, user, manager } = useChat()
  const place = `${user!.id} ${channelId}`

  const resume = useEffectEvent(() => {
    const written = getPlainText(draft.get().writings[0])
    const texts = [written || DraftStore.get(place)]
    for (const message of UnsentMessageStore.find(channelId, user!.id)) {
      if (manager!.store.has(message.id)) continue
      if (message.attachments.length) {
        // Its pictures are gone, so the person decides what becomes of the text.
        UnsentMessageStore.forget(message.id)
        texts.push(message.content)
        showErrorToast(t('ADD_PHOTOS_AGAIN'))
      } else void manager!.send(message, { publish: () => publish(message) })
    }
    const text = texts.filter(Boolean).join('\n')
    if (text !== written) draft.write(text)
  })
  useLayoutEffect(() => {
    const stop = draft.subscribe(() => DraftStore.keep(place, getPlainText(draft.get().writings[0])))
    resume()
    return stop
  }, [draft, place])
}
