import { useEffect, useEffectEvent, useState } from 'react'
import { retryOnce } from '@/core/graphql/retryOnce'
import { retryWhenOnline } from '@/core/graphql/retryWhenOnline'

/** Calls `ask` when the component appears. Undefined until there is an answer. */
export function useAsyncValue<Answer>(
  ask: () => Promise<Answer>,
  onFailure: (failure: unknown) => void,
): Answer | undefined {
  const [answer, setAnswer] = useState<Answer>()
  const begin = useEffectEvent(() => retryWhenOnline(() => retryOnce(ask)))
  const fail = useEffectEvent(onFailure)
  useEffect(() => {
    let isGone = false
    begin().then(
      (answer) => {
        if (!isGone) setAnswer(answer)
      },
      (failure) => {
        if (!isGone) fail(failure)
      },
    )
    return () => {
      isGone = true
    }
  }, [])
  return answer
}
