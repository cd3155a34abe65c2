import { useEffect, useEffectEvent } from 'react'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { classNames } from '@/ui/classNames'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIImage } from '@/ui/images/UIImage'
import { TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import type { Sticker, StickerCollection } from './groupStickers'
import styles from './StickerPicker.module.css'
import { StickersStore } from './StickersStore'

export interface StickerPickerProps {
  /** At least one. */
  collections: readonly StickerCollection[]
  /** Until a sticker has arrived, no other one can be sent. */
  isSending: boolean
  sendSticker: (sticker: Sticker) => void
}

const toTitle = (name: string) => name.replaceAll('_', ' ')

const show = ({ name }: StickerCollection) => StickersStore.set('lastSelectedCollectionName', name)

/** One collection of stickers, and the way to the others. */
export function StickerPicker({ collections, isSending, sendSticker }: StickerPickerProps) {
  const last = useStoredValue(StickersStore, 'lastSelectedCollectionName')
  const shown = collections.find(({ name }) => name === last) ?? collections[0]!
  const rememberFirst = useEffectEvent(() => {
    if (!last) show(shown)
  })
  useEffect(() => rememberFirst(), [])

  return (
    <>
      <div className={styles.title}>
        <DialogTitle variant="h4" weight="bold">
          {toTitle(shown.name)}
        </DialogTitle>
      </div>
      <div key={shown.name} className={styles.stickers}>
        {shown.stickers.map((sticker) => (
          <button
            key={sticker.id}
            type="button"
            disabled={isSending}
            className={styles.sticker}
            data-test-list-id={TestListIds.StickerItem}
            onClick={() => sendSticker(sticker)}
          >
            <UIImage
              src={sticker.url}
              alt={sticker.name}
              loading="lazy"
              fallback={<UIText variant="subtitle2">{sticker.name}</UIText>}
            />
          </button>
        ))}
      </div>
      <div className={styles.collections}>
        {collections.map((collection) => (
          <button
            key={collection.name}
            type="button"
            aria-pressed={collection === shown}
            className={classNames(styles.collection, collection === shown && styles.shown)}
            data-test-list-id={TestListIds.StickerCollectionBtn}
            onClick={() => show(collection)}
          >
            <UIImage src={collection.url.replaceAll(' ', '_').toLowerCase()} alt={toTitle(collection.name)} />
          </button>
        ))}
      </div>
    </>
  )
}
