import { type ReactNode, useState } from 'react'
import type { GraphQLTaggedNode, OperationType } from 'relay-runtime'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { getFirstError } from '@/core/graphql/graphQLErrors'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIText } from '@/ui/text/UIText'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { CardBox } from './CardBox'

interface Props<Query extends OperationType> {
  query: GraphQLTaggedNode
  variables: Query['variables']
  /** The height that the card will have, in pixels. Whatever shows in place of the card takes up this room, too. */
  height: number
  /** Draws the card. Returns nothing if the answer lacks what was shared. */
  children: (data: Query['response']) => ReactNode
  /** Shown if what was shared is gone: a text, or a card of its own. */
  unavailable: ReactNode
  /**
   * Shown if the backend refuses to answer, depending on its error message. By default, it is the same as
   * `unavailable`. If it returns `undefined`, people read that something went wrong, and can try again.
   */
  refusal?: (message: string, failure: Error) => ReactNode
  /** The backend may refuse to answer without a reason, so each of its errors counts as a refusal. */
  isSecret?: boolean
  /** Reserves the room of something that is not a card. */
  Box?: typeof CardBox
}

/**
 * A card inside a message, for something that was shared. It loads once it has been in view for half a second, and
 * shows the thing as it is now. Failures show in the card's place, and the card tries again when the network is back.
 */
export function LazyCard<Query extends OperationType>({
  query,
  variables,
  height,
  children,
  unavailable,
  refusal = () => unavailable,
  isSecret = false,
  Box = CardBox,
}: Props<Query>) {
  const { t } = useTranslation()
  const [wasInView, setWasInView] = useState(false)
  /** After data that could not be drawn, the stored copy of it is no help. */
  const [isFresh, setIsFresh] = useState(false)

  const say = (content: ReactNode) =>
    typeof content === 'string' ? (
      <Box height={height}>
        <UIText color="dark">{content}</UIText>
      </Box>
    ) : (
      content
    )
  const sorry = (retry: () => void) => (
    <Box height={height}>
      <UIText color="dark">{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</UIText>
      <UIButton size="small" color="secondary" onClick={retry}>
        {t('RETRY')}
      </UIButton>
    </Box>
  )
  const explain = (failure: Error | undefined) => {
    const error = getFirstError(failure)
    return failure && (getFailureKind(failure) === 'refused' || (isSecret && error))
      ? refusal(error?.message ?? '', failure)
      : undefined
  }

  if (!wasInView) {
    return (
      <IntersectionViewportObserver stopObservingAfterIntersected onElementEnter={() => setWasInView(true)}>
        <Box height={height} />
      </IntersectionViewportObserver>
    )
  }
  return (
    <UIErrorBoundary
      renderError={(clearError) =>
        sorry(() => {
          setIsFresh(true)
          clearError()
        })
      }
    >
      <QueryView<Query>
        query={query}
        variables={variables}
        fetchPolicy={isFresh ? 'network-only' : 'store-and-network'}
        force={isFresh}
        isShared
        loading={<Box height={height} isLoading />}
        failure={(retry, failure) => say(explain(failure)) ?? sorry(retry)}
      >
        {(data, _, failure) => say(explain(failure) ?? (children(data) || unavailable))}
      </QueryView>
    </UIErrorBoundary>
  )
}
