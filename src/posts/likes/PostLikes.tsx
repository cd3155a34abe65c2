import heart from 'ionicons/svg/heart.svg?raw'
import heartOutline from 'ionicons/svg/heart-outline.svg?raw'
import { graphql } from 'react-relay'
import type { PostLikes_post$key } from '@/__generated__/PostLikes_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatCompactNumber } from '@/core/text/formatCompactNumber'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { getLikes } from './getLikes'
import styles from './PostLikes.module.css'

interface Props {
  post: PostLikes_post$key
  /** Larger, and with the exact number instead of a short one such as "1.2K". */
  isLarge?: boolean
}

/** How many people like a post. The heart is filled if the current user is one of them. */
export function PostLikes({ isLarge = false, ...props }: Props) {
  const { t } = useTranslation()
  const { reactions } = useFragmentData(
    graphql`
      fragment PostLikes_post on Post {
        reactions {
          me
          count
          emoji {
            name
          }
        }
      }
    `,
    props.post,
  )
  const { count, me } = getLikes(reactions)
  const color = me ? 'danger' : 'medium'
  return (
    <span role="img" aria-label={t('NUMBER_OF_LIKES', { count })} className={styles.likes}>
      <UIIcon icon={me ? heart : heartOutline} size={isLarge ? 20 : 12} color={color} />
      <UIText variant={isLarge ? 'subtitle1' : 'subtitle2'} weight="semiBold" color={color}>
        {isLarge ? count : formatCompactNumber(count)}
      </UIText>
    </span>
  )
}
