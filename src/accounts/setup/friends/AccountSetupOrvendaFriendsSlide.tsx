import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { AccountSetupOrvendaFriendsSlide_me$key } from '@/__generated__/AccountSetupOrvendaFriendsSlide_me.graphql'
import type { AccountSetupOrvendaFriendsSlide_query$key } from '@/__generated__/AccountSetupOrvendaFriendsSlide_query.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { retryWhenOnline } from '@/core/graphql/retryWhenOnline'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PrimaryBlockButton } from '@/ui/actions/PrimaryBlockButton'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import { useToast } from '@/ui/toasts/ToastContext'
import { UpdateIsIncludeAsFriendSuggestionAllowedMutation } from '@/users/friends/UpdateIsIncludeAsFriendSuggestionAllowedMutation'
import { OnboardingEventId } from '../../onboarding/onboardingEvents'
import { useTrackOnboardingEvent } from '../../onboarding/useTrackOnboardingEvent'
import { AccountSetupSlideLayout } from '../AccountSetupSlideLayout'
import styles from './AccountSetupOrvendaFriendsSlide.module.css'
import { FriendRecommendationCard } from './FriendRecommendationCard'

const MAX_RECOMMENDATIONS = 3

interface Props {
  me: AccountSetupOrvendaFriendsSlide_me$key
  query: AccountSetupOrvendaFriendsSlide_query$key
  next: () => unknown
}

/** Suggests people whom a newcomer may know, and asks whether to suggest the newcomer to others as well. */
export function AccountSetupOrvendaFriendsSlide({ next, ...refs }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const trackOnboardingEvent = useTrackOnboardingEvent()
  const { showErrorToast } = useToast()
  const me = useFragmentData(
    graphql`
      fragment AccountSetupOrvendaFriendsSlide_me on User {
        isIncludeAsFriendSuggestionAllowed
      }
    `,
    refs.me,
  )
  const { getFriendRecommendations } = useFragmentData(
    graphql`
      fragment AccountSetupOrvendaFriendsSlide_query on Query {
        getFriendRecommendations {
          user {
            id
          }
          ...FriendRecommendationCard_recommendation
        }
      }
    `,
    refs.query,
  )
  // The account of somebody who is recommended may be gone by now.
  const recommendations = getFriendRecommendations.filter(({ user }) => user)
  const [choice, setChoice] = useState<boolean>()
  const isIncluded = choice ?? me.isIncludeAsFriendSuggestionAllowed

  const include = (isIncludeMeChecked: boolean) => {
    void trackClientAction('OnboardingCheckIncludeMeInFriendRecommendations', { isIncludeMeChecked })
    setChoice(isIncludeMeChecked)
  }
  const submit = () => {
    const isChanged = isIncluded !== me.isIncludeAsFriendSuggestionAllowed
    // Not awaited, so that it can't keep a newcomer out of the app: people can also choose this in the settings.
    retryWhenOnline(() =>
      UpdateIsIncludeAsFriendSuggestionAllowedMutation.commit(environment, { isAllowed: isIncluded }),
    ).catch(() => isChanged && showErrorToast(t('SORRY_SOMETHING_WENT_WRONG')))
    trackOnboardingEvent(OnboardingEventId.ORVENDA_FRIENDS)
    return next()
  }

  return (
    <AccountSetupSlideLayout
      title={t('QUILLMAR_IS_MORE_FUN_WITH_FRIENDS')}
      subtitle={t('ADD_PLAYERS_YOU_MIGHT_KNOW')}
      submit={
        <>
          <LabelledCheckbox
            label={t('INCLUDE_ME_IN_FRIEND_SUGGESTIONS')}
            checked={isIncluded}
            onChange={include}
            className={styles.choice}
          />
          <PrimaryBlockButton text={t('CONTINUE')} onClick={submit} />
        </>
      }
    >
      <ul className={styles.people}>
        {recommendations.slice(0, MAX_RECOMMENDATIONS).map((recommendation) => (
          <FriendRecommendationCard key={recommendation.user!.id} recommendation={recommendation} />
        ))}
      </ul>
    </AccountSetupSlideLayout>
  )
}
