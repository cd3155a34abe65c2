import { type PropsWithChildren, useMemo } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { UserInteractionHistoryProvider_me$key } from '@/__generated__/UserInteractionHistoryProvider_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { logError } from '@/core/reporting/logError'
import { UpdateInteractionHistoryMutation } from './UpdateInteractionHistoryMutation'
import { type UserInteraction, UserInteractionContext } from './UserInteractionContext'

interface Props extends PropsWithChildren {
  me: UserInteractionHistoryProvider_me$key
}

export function UserInteractionHistoryProvider({ me, children }: Props) {
  const environment = useRelayEnvironment()
  const { interactionHistory } = useFragmentData(
    graphql`
      fragment UserInteractionHistoryProvider_me on User {
        interactionHistory
      }
    `,
    me,
  )
  const interaction = useMemo((): UserInteraction => {
    const hasSeen = (key: string) => Boolean(interactionHistory?.[key])
    return {
      interactionHistory: interactionHistory ?? {},
      hasSeen,
      async markInteraction(key, force = false) {
        if (hasSeen(key) && !force) return
        try {
          await UpdateInteractionHistoryMutation.commit(environment, { [key]: Date.now() })
        } catch (error) {
          logError(
            'UpdateInteractionHistoryMutation',
            'markInteraction',
            'UserInteractionHistoryProvider',
            error,
          )
        }
      },
    }
  }, [environment, interactionHistory])
  return <UserInteractionContext value={interaction}>{children}</UserInteractionContext>
}
