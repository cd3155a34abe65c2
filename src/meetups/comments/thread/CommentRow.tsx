import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { CommentRow_comment$key } from '@/__generated__/CommentRow_comment.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RelativeTimestamp } from '@/core/time/RelativeTimestamp'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './CommentRow.module.css'

interface Props {
  comment: CommentRow_comment$key
  /** The code of the group's game, for the author's community badge. */
  game?: string | null
  avatarSize?: number
  /** The CSS colour of the author's name. */
  nameColor?: string
  hidesTimeWithoutAuthor?: boolean
  /** Shown at the end of the row. */
  end?: ReactNode
  /** What is shown below the name. */
  children: ReactNode
}

/** A row with the comment's author and time. The author is missing once the comment was deleted. */
export function CommentRow({
  game,
  avatarSize = 40,
  nameColor,
  hidesTimeWithoutAuthor = false,
  end,
  children,
  ...props
}: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { author, createdAt } = useFragmentData(
    graphql`
      fragment CommentRow_comment on Comment {
        createdAt
        author {
          id
          displayName
          avatarUrl
          badges {
            badgeType
            alias
          }
        }
      }
    `,
    props.comment,
  )
  return (
    <div className={styles.row}>
      {author ? (
        <UserAvatar
          userId={author.id}
          avatarUrl={author.avatarUrl}
          name={author.displayName}
          size={avatarSize}
          attachedAlias={getCommunityBadgeAlias(hasFeatureFlag, author.badges, game)}
        />
      ) : (
        <UIAvatar name="removed" size={avatarSize} />
      )}
      <div className={styles.column}>
        <div>
          {author ? (
            <UIText weight="bold" style={{ color: nameColor }}>
              <bdi>{author.displayName}</bdi>
            </UIText>
          ) : (
            <UIText color="medium">{t('COMMENT_AUTHOR_REMOVED')}</UIText>
          )}
          {(author || !hidesTimeWithoutAuthor) && (
            <UIText variant="body2" color="medium">
              {'\u00a0'}
              <RelativeTimestamp time={createdAt} />
            </UIText>
          )}
        </div>
        {children}
      </div>
      {end}
    </div>
  )
}
