import { useMemo, useState } from 'react'

interface State {
  isTeamUpOpen: boolean
  initialRaidToHostMapObjectId: string | null
}

const CLOSED: State = { isTeamUpOpen: false, initialRaidToHostMapObjectId: null }

/** Returns the value for a `TeamUpContext`. */
export function useTeamUpState() {
  const [state, setState] = useState(CLOSED)
  return useMemo(() => {
    const open = (initialRaidToHostMapObjectId: string | null) =>
      setState({ isTeamUpOpen: true, initialRaidToHostMapObjectId })
    return {
      ...state,
      showTeamUp: () => open(null),
      showTeamUpWithIntentToHostRaid: open as (mapObjectId: string) => void,
      hideTeamUp: () => setState(CLOSED),
    }
  }, [state])
}
