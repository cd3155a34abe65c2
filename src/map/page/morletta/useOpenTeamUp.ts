import { AnalyticsSurface } from '@/core/analytics/AnalyticsSurface'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useTeamUpDrawer } from '@/raids/team-up/TeamUpContext'

/** Returns a function that opens team-up from the map: at its start, or to host the raid of a gym. */
export function useOpenTeamUp() {
  const { showTeamUp, showTeamUpWithIntentToHostRaid } = useTeamUpDrawer()
  return (raidToHostMapObjectId?: string) => {
    entryPointTracker.addTeamUpEntryPoint(AnalyticsSurface.QUILLMAR_MAP)
    if (raidToHostMapObjectId) showTeamUpWithIntentToHostRaid(raidToHostMapObjectId)
    else showTeamUp()
  }
}
