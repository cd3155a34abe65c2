import { useEffect, useEffectEvent, useState } from 'react'
import { nextNetworkReturn } from '@/core/http/networkReturns'

/** Without a network, waits until it is back and asks again. */
async function askOnline<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask()
  } catch (failure) {
    if (navigator.onLine) throw failure
    await nextNetworkReturn()
    return askOnline(ask)
  }
}

/** Asks something when the component appears. Undefined until there is an answer. */
export function useAnswer<Answer>(
  ask: () => Promise<Answer>,
  onFailure: (failure: unknown) => void,
): Answer | undefined {
  const [answer, setAnswer] = useState<Answer>()
  const begin = useEffectEvent(() => askOnline(ask))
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
