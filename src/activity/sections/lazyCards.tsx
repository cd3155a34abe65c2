import { lazyPart } from '@/core/loading/lazyPart'
import styles from './lazyCards.module.css'

/** Keeps the height of a card free while its code loads. */
export const CardPlaceholder = () => <div className={styles.placeholder} />

export const PostPreviewCard = lazyPart(() => import('@/posts/card/PostPreviewCard'), CardPlaceholder)
export const ClubPreviewCard = lazyPart(() => import('@/clubs/card/ClubPreviewCard'), CardPlaceholder)
