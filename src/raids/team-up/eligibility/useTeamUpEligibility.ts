import { useCallback, useEffect } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { useTeamUpEligibility_Query } from '@/__generated__/useTeamUpEligibility_Query.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QATestingStore } from '@/core/storage/QATestingStore'
import { useToast } from '@/ui/toasts/ToastContext'
import { judgeEligibility, type TeamUpEligibility } from './judgeEligibility'

type Right = Exclude<keyof TeamUpEligibility, 'errorMessageKey'>

const fetchEligibility = (environment: Environment) =>
  fetchData<useTeamUpEligibility_Query>(
    environment,
    graphql`
      query useTeamUpEligibility_Query {
        me {
          id
          mrlRaidEligibility {
            local
            remote
          }
          friendCount {
            crossGameFriendCount
            maxFriends
          }
        }
      }
    `,
    {},
    { force: false },
  )

/** Asks ahead, for an offer that people have to accept within a minute. */
export function useEarlyTeamUpEligibility(): void {
  const environment = useRelayEnvironment()
  useEffect(() => {
    fetchEligibility(environment).catch(() => {})
  }, [environment])
}

/**
 * Returns a function that asks whether the person may do something in team-up. If not, it tells them why. If the
 * backend does not say, it tells them so and rejects.
 */
export function useTeamUpEligibility(): (right: Right) => Promise<boolean> {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientTeamUpAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  return useCallback(
    async (right) => {
      if (QATestingStore.get('disableTeamUpEligibilityChecks')) return true
      const { errorMessageKey, ...rights } = await fetchEligibility(environment)
        .then(({ me }) => {
          const { mrlRaidEligibility, friendCount } = me ?? {}
          if (!mrlRaidEligibility || !friendCount) throw new Error('The backend does not say who may play')
          return judgeEligibility({ mrlRaidEligibility, friendCount })
        })
        .catch((error) => {
          showFeedbackToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), 'none', false, true)
          throw error
        })
      if (rights[right]) return true
      // They may make room in their friends list, and try again at once.
      clearResponseCache(environment)
      void trackClientTeamUpAction('TeamUpV2NotEligibleClick', { ...rights, reason: errorMessageKey })
      if (errorMessageKey) showFeedbackToast(t(errorMessageKey), 'none', false, true)
      return false
    },
    [t, environment, trackClientTeamUpAction, showFeedbackToast],
  )
}
