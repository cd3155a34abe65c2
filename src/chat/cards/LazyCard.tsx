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
  /** In pixels, as high as the card will be. Whatever shows in place of the card takes this room, too. */
  height: number
  /** Draws the card. Nothing, when the answer lacks what was shared. */
  children: (data: Query['response']) => ReactNode
  /** Shows in place of what was shared when that is gone: a text, or a card of its own. */
  unavailable: ReactNode
  /**
   * Shows when the backend refuses to tell, by the message of its error. Without this, it is the same as `unavailable`.
   * Where it gives `undefined`, people read that something went wrong, and can try again.
   */
  refusal?: (message: string, failure: Error) => ReactNode
  /** The backend may refuse to tell without a reason: each of its errors then counts as a refusal. */
  isSecret?: boolean
  /** Keeps the room of something that is no card. */
  Box?: typeof CardBox
}

/**
 * A card inside a message, of something that was shared. It asks for the thing once it has been in view for half a
 * second, and shows it as it is now. What fails, fails in the card's place and is tried again when the network is back.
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
  /** After data that could not be drawn, what is stored of them is no help. */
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
