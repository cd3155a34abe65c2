import type { ReactNode } from 'react'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './ShareCard.module.css'

/** In pixels. */
export const SHARE_CARD_HEIGHT = 204

interface Props {
  imageUrl: string
  /** Stands beside the words. */
  icon?: ReactNode
  /** Whatever goes beyond two lines is cut off. Without words, the picture stands alone. */
  children?: ReactNode
  /** Tells what the card is if it has no words. */
  label?: string
  /** Without it, the card leads nowhere. */
  onClick?: () => void
}

/** Something that was shared: a picture, and below it a few words. */
export function ShareCard({ imageUrl, icon, children, label, onClick }: Props) {
  const content = (
    <>
      <UIImage src={imageUrl} loading="lazy" decoding="async" className={styles.picture} />
      {children && (
        <span className={styles.words}>
          {icon}
          <UIText color="dark" className={styles.text}>
            {children}
          </UIText>
        </span>
      )}
    </>
  )
  return onClick ? (
    <button type="button" aria-label={label} className={styles.card} onClick={onClick}>
      {content}
    </button>
  ) : (
    <div className={styles.card}>{content}</div>
  )
}
