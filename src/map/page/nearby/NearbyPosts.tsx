import { useTranslation } from '@/core/i18n/useTranslation'
import { getPostPictureUrl } from '@/posts/card/getPostPictureUrl'
import { UIImage } from '@/ui/images/UIImage'
import styles from './NearbyPosts.module.css'

interface Post {
  readonly id: string
  readonly post?: { readonly photoUrls: readonly string[] } | null
}

interface Props<Item> {
  posts: readonly Item[]
  onOpen: (post: Item) => void
}

/** Posts, each shown by its first photo. */
export function NearbyPosts<Item extends Post>({ posts, onOpen }: Props<Item>) {
  const { t } = useTranslation()
  return (
    <div className={styles.viewport}>
      <div className={styles.grid}>
        {posts.map((mapObject) => (
          <button
            key={mapObject.id}
            type="button"
            aria-label={t('PHOTO')}
            className={styles.tile}
            onClick={() => onOpen(mapObject)}
          >
            <UIImage src={mapObject.post && getPostPictureUrl(mapObject.post)} loading="lazy" />
          </button>
        ))}
      </div>
    </div>
  )
}
