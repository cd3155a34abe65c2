import { useState } from 'react'
import { graphql } from 'react-relay'
import type { PostMessageListItemFragment_post$key } from '@/__generated__/PostMessageListItemFragment_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getPostAuthor } from '@/posts/card/getPostAuthor'
import { getPostPictureUrl } from '@/posts/card/getPostPictureUrl'
import { UIButton } from '@/ui/buttons/UIButton'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { CardBox } from '../CardBox'
import type { MapObjectCardProps } from './MapObjectSnapshot'
import { SHARE_CARD_HEIGHT, ShareCard } from './ShareCard'
import { useOpenOnMap } from './useOpenOnMap'

interface Props extends Pick<MapObjectCardProps, 'senderId'> {
  post: PostMessageListItemFragment_post$key
  mapObjectId: string
  /** Until moderation has checked the post, only its author sees it. */
  isUnderReview: boolean
}

/**
 * A post by somebody whom the person has blocked is hidden until they ask for it. If its author has shared it, they have
 * already asked for the message.
 */
export function PostMessageListItemFragment({ mapObjectId, senderId, isUnderReview, ...props }: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const openOnMap = useOpenOnMap()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const [isRevealed, setIsRevealed] = useState(false)
  const post = useFragmentData(
    graphql`
      fragment PostMessageListItemFragment_post on Post {
        photoUrls
        body
        visibility
        author {
          ...personFields @relay(mask: false)
        }
        location {
          latitude
          longitude
        }
        game
      }
    `,
    props.post,
  )
  // It would tell where its author is. Anything but "no longer available" would tell people that they are blocked.
  if (post.author && hasUserBlockedMe(post.author.id)) {
    return (
      <CardBox height={SHARE_CARD_HEIGHT}>
        <UIText color="dark">{t('SORRY_THIS_POST_IS_NO_LONGER_AVAILABLE')}</UIText>
      </CardBox>
    )
  }
  // Other people read the conversation, too, so not even the author sees the post here.
  if (post.visibility !== 'EVERYONE' || isUnderReview) {
    return (
      <CardBox height={SHARE_CARD_HEIGHT}>
        <UIText color="dark">{t('SORRY_YOU_DO_NOT_HAVE_ACCESS_TO_THIS_POST')}</UIText>
      </CardBox>
    )
  }
  const isHidden = post.author && post.author.id !== senderId && isUserBlocked(post.author.id)
  if (isHidden && !isRevealed) {
    return (
      <CardBox height={SHARE_CARD_HEIGHT}>
        <UIText color="dark">{t('THIS_MESSAGE_IS_HIDDEN')}</UIText>
        <UIButton size="small" color="secondary" onClick={() => setIsRevealed(true)}>
          {t('REVEAL_CHAT_MESSAGE')}
        </UIButton>
      </CardBox>
    )
  }
  return (
    <ShareCard
      imageUrl={getPostPictureUrl(post)}
      title={getPostAuthor(post.author, getName, t).name}
      icon={<PersonAvatar person={post.author ?? {}} size={32} />}
      onClick={() => openOnMap({ ...post, id: mapObjectId })}
    >
      {post.body}
    </ShareCard>
  )
}
