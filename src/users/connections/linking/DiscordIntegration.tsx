import { useEffect, useEffectEvent, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { DiscordIntegration_page_Query } from '@/__generated__/DiscordIntegration_page_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getFirstError } from '@/core/graphql/graphQLErrors'
import { useIsRetryDue } from '@/core/graphql/useIsRetryDue'
import { isCancelled } from '@/core/http/isCancelled'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { DiscordIntegrationPageMainContent } from './DiscordIntegrationPageMainContent'
import { type Exchange, exchangedCode } from './exchangedCode'
import { LinkingCard } from './LinkingCard'

/** What the backend's refusals mean, and what to do about them. */
const REFUSALS: Partial<Record<number, [message: TextKey, explanation: TextKey]>> = {
  [GraphQLErrorCode.DISCORD_ACCOUNT_ALREADY_LINKED]: [
    'DISCORD_ACCOUNT_ALREADY_LINKED',
    'DISCORD_ACCOUNT_ALREADY_LINKED_EXPLANATION',
  ],
  [GraphQLErrorCode.DISCORD_ACCOUNT_CONFLICTING_LINK]: [
    'DISCORD_ACCOUNT_CONFLICTING_LINK',
    'DISCORD_ACCOUNT_CONFLICTING_LINK_EXPLANATION',
  ],
}

const findRefusal = (failure: Error) => REFUSALS[getFirstError(failure)?.extensions?.code ?? 0]

interface Props {
  code: string
  /** The signed-in person, who has confirmed that this is the account to link. */
  userId: string
}

/** Exchanges the code for the Discord account that it stands for, and asks whether to link it. */
export function DiscordIntegration({ code, userId }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const [exchange, setExchange] = useState(() => exchangedCode.find(code, userId))
  const [failure, setFailure] = useState<Error>()
  const isRetryDue = useIsRetryDue(failure)
  const isDue = !exchange && (!failure || isRetryDue)

  const keep = (exchange: Exchange) => {
    exchangedCode.keep(exchange)
    setExchange(exchange)
  }
  const fetchDiscordIdentity = useEffectEvent(async () => {
    try {
      const { me, getDiscordIdentity } = await fetchData<DiscordIntegration_page_Query>(
        environment,
        graphql`
          query DiscordIntegration_page_Query($input: GetDiscordIdentityRequest!) {
            me {
              id
              avatarUrl
              displayName
              username
            }
            getDiscordIdentity(input: $input) {
              discordUser {
                discordAvatarUrl
                discordId
                discordUserName
                discordDisplayName
              }
            }
          }
        `,
        { input: { code } },
      )
      const discordUser = getDiscordIdentity?.discordUser
      if (me?.id !== userId || !discordUser) throw new Error('The code has named nobody')
      keep({ code, me, discordUser, isLinked: false })
    } catch (error) {
      // Somebody else has signed in since.
      if (isCancelled(error)) return
      if (!findRefusal(error as Error)) {
        logError('fetchDiscordIdentity', 'fetchDiscordIdentity', 'DiscordIntegration', error)
      }
      setFailure(error as Error)
    }
  })
  useEffect(() => {
    if (isDue) void fetchDiscordIdentity()
  }, [isDue])

  if (exchange) {
    return (
      <DiscordIntegrationPageMainContent
        {...exchange}
        onLinked={() => keep({ ...exchange, isLinked: true })}
      />
    )
  }
  const renderFailure = (failure: Error) => {
    const isOffline = !navigator.onLine
    const [message, explanation] = findRefusal(failure) ?? [
      'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN',
      'DISCORD_CODE_IS_USED_UP',
    ]
    return (
      <ErrorPanel
        isSmall
        errorMessage={t(message)}
        errorExplanation={isOffline ? undefined : t(explanation)}
      />
    )
  }
  return <LinkingCard>{failure ? renderFailure(failure) : <UIDelayedSpinner />}</LinkingCard>
}
