import { useCallback, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'

/**
 * State that is reset to `start` with each session. For components that stay mounted while one person leaves and the
 * next one signs in.
 */
export function useSessionState<Value>(start: Value): [Value, (value: Value) => void] {
  // Each session has an environment of its own.
  const session = useRelayEnvironment()
  const [state, setState] = useState({ session, value: start })
  const change = useCallback((value: Value) => setState({ session, value }), [session])
  return [state.session === session ? state.value : start, change]
}
