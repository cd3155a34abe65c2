import { useEffectEvent, useLayoutEffect } from 'react'
import { DraftStore } from '@/core/storage/DraftStore'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { useChat } from '../ChatContext'
import { unsentPictures } from '../sending/unsentPictures'
import { type Draft, getPlainText } from './Draft'

/**
 * Stores on the device what the person is writing. After the app has been closed, they find the text and its pictures
 * in the field again.
 */
export function usePersistedDraft(draft: Draft): void {
  const { channelId, user } = useChat()
  const place = `${user!.id} ${channelId}`
  const documentKey = `${place} document`

  const resume = useEffectEvent(async () => {
    const written = getPlainText(draft.get().writings[0])
    const kept = DraftStore.get(place)
    if (!written && kept) draft.restore(kept, DraftStore.get(documentKey))
    for (const { id = '', filename = '', ...picture } of (await unsentPictures.find(place)) ?? [])
      draft.addAttachment({ ...picture, id, filename, file: dataUrlToFile(picture.url, filename) })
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
