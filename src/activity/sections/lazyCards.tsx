import { lazyPart } from '@/core/loading/lazyPart'
import styles from './lazyCards.module.css'

/** As high as a card. */
export const CardPlaceholder = () => <div className={styles.placeholder} />

export const PostPreviewCard = lazyPart(() => import('@/posts/card/PostPreviewCard'), CardPlaceholder)
export const ClubPreviewCard = lazyPart(() => import('@/clubs/card/ClubPreviewCard'), CardPlaceholder)
