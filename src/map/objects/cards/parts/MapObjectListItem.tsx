import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './MapObjectListItem.module.css'

interface Props {
  title: string
  imageUrl?: string | null
  /** Shown in place of a picture that is missing or does not load. */
  fallback?: ReactNode
  /** Lies over the lower right corner of the picture. */
  detailImage?: ReactNode
  hasBeacon?: boolean
  /** The person is in the chat of the place. */
  isInChat?: boolean
  /** Beside the title. */
  action?: ReactNode
  buttons?: ReactNode
  /** Does the same as a tap anywhere on the card, for the keyboard. */
  onTitleClick?: () => void
  /** Below the title. */
  children?: ReactNode
}

/** What the cards of places have in common: a picture, a name, some lines about it, and buttons beneath. */
export function MapObjectListItem({
  title,
  imageUrl,
  fallback = null,
  detailImage,
  hasBeacon,
  isInChat,
  action,
  buttons,
  onTitleClick,
  children,
}: Props) {
  const name = (
    <UIText variant="h4" weight="bold" color="dark">
      {title}
    </UIText>
  )
  return (
    <div className={styles.item} data-test-name={title}>
      <div className={styles.content}>
        <div className={classNames(styles.picture, hasBeacon && styles.isFlaring)}>
          <UIImage src={imageUrl} loading="lazy" fallback={fallback} />
          {detailImage && <div className={styles.detail}>{detailImage}</div>}
          {isInChat && <UIImage src={{ ...CHAT_IMAGE, width: 20, height: 20 }} className={styles.chat} />}
        </div>
        <div className={styles.text}>
          {onTitleClick ? (
            <button
              type="button"
              className={styles.title}
              onClick={(event) => {
                event.stopPropagation()
                onTitleClick()
              }}
            >
              {name}
            </button>
          ) : (
            name
          )}
          {children}
        </div>
        {action}
      </div>
      {buttons && <div className={styles.buttons}>{buttons}</div>}
    </div>
  )
}
