import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './ShareCard.module.css'

/** In pixels. */
export const SHARE_CARD_HEIGHT = 204

interface Props {
  imageUrl: string
  /** Without this and any text after it, the picture is alone. */
  title?: string
  /** Shown beside the text. */
  icon?: ReactNode
  /** Follows the title. Whatever doesn't fit on two lines is then cut off. */
  children?: string | null
  /** Says what the card is if it has no title. */
  label?: string
  /** Without it, the card leads nowhere. */
  onClick?: () => void
}

/** Something that was shared: a picture, and below it a few words. */
export function ShareCard({ imageUrl, title, icon, children, label, onClick }: Props) {
  const content = (
    <>
      <UIImage src={imageUrl} loading="lazy" decoding="async" className={styles.picture} />
      {(title || children) && (
        <span className={styles.words}>
          {icon}
          <UIText color="dark" className={classNames(styles.text, Boolean(children) && styles.short)}>
            <b>{title}</b>
            {children && ` ${children}`}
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
