import { useLayoutEffect, useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { FriendRecommendationCard_recommendation$key } from '@/__generated__/FriendRecommendationCard_recommendation.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { joinList } from '@/core/i18n/joinTexts'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { FriendRecommendationReason } from '@/users/friends/FriendRecommendationReason'
import { getInviteRefusal } from '@/users/friends/getInviteRefusal'
import { inviteOrAccept } from '@/users/friends/inviteOrAccept'
import styles from './FriendRecommendationCard.module.css'

/** Translation keys of the backend's reasons. Some reasons have no text for people. */
const REASONS: { readonly [reason: number]: TextKey } = {
  [FriendRecommendationReason.HAS_MUTUAL_FRIENDS]: 'MUTUAL_FRIENDS',
  [FriendRecommendationReason.JOINED_SAME_RAID]: 'PLAYED_WITH_RECENTLY',
  [FriendRecommendationReason.BATTLED_AT_SAME_GYM]: 'PLAYED_WITH_RECENTLY',
  [FriendRecommendationReason.SAME_GAME_SAME_LOCATION]: 'PLAYED_WITH_RECENTLY',
}

interface Props {
  recommendation: FriendRecommendationCard_recommendation$key
}

/** Somebody whom the person may know, with a button to invite them. */
export function FriendRecommendationCard(props: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const reportFailure = useReportFailure('FriendRecommendationCard')
  const card = useRef<HTMLLIElement>(null)
  const { reason, mutualFriendCount, ...recommendation } = useFragmentData(
    graphql`
      fragment FriendRecommendationCard_recommendation on FriendRecommendationsResponse {
        user {
          id
          username
          avatarUrl
          isMyFriend
          hasPendingFriendInviteFromMe
        }
        reason
        mutualFriendCount
      }
    `,
    props.recommendation,
  )
  // The slide leaves out recommendations without a user.
  const user = recommendation.user!
  const reasonKey = REASONS[reason]

  const addFriend = async () => {
    void trackClientAction('OnboardingAddFriend', { friendId: user.id })
    try {
      await inviteOrAccept(environment, user.id)
    } catch (error) {
      const text = getInviteRefusal(error) ?? t('ADD_FRIEND_GENERIC_ERR')
      reportFailure('CreateFriendInviteMutation', 'addFriend', error, text)
    }
  }

  // The pressed button is gone. The card takes its focus, or keyboard users would start again at the top of the page.
  const isAdded = user.isMyFriend || user.hasPendingFriendInviteFromMe
  const wasAdded = useRef(isAdded)
  useLayoutEffect(() => {
    if (isAdded && !wasAdded.current && canMoveFocus()) card.current!.focus({ preventScroll: true })
    wasAdded.current = isAdded
  }, [isAdded])

  return (
    <li ref={card} tabIndex={-1} className={styles.card}>
      <UIAvatar avatarUrl={user.avatarUrl} name={user.username} size={48} allowRandomBgColor />
      <div className={styles.person}>
        <UIText variant="h4" weight="bold" color="dark">
          {user.username}
        </UIText>
        {reasonKey && (
          <UIText variant="h5" color="medium">
            {t(reasonKey, { numFriends: mutualFriendCount, count: mutualFriendCount })}
          </UIText>
        )}
      </div>
      {isAdded ? (
        <UIText variant="h5" weight="medium" color="dark" className={styles.pending}>
          {t(user.isMyFriend ? 'FRIEND' : 'PENDING')}
        </UIText>
      ) : (
        <UIAsyncButton
          fill="clear"
          size="small"
          aria-label={joinList([t('ADD_FRIEND'), user.username])}
          onClick={addFriend}
        >
          {t('ADD_FRIEND')}
        </UIAsyncButton>
      )}
    </li>
  )
}
