import { AnalyticsSurface } from '@/core/analytics/AnalyticsSurface'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useTeamUpDrawer } from '@/raids/team-up/TeamUpContext'

/** Leads from the map to team-up, where the person chooses what to do, or hosts the raid of a gym. */
export function useOpenTeamUp() {
  const { showTeamUp, showTeamUpWithIntentToHostRaid } = useTeamUpDrawer()
  return (raidToHostMapObjectId?: string) => {
    entryPointTracker.addTeamUpEntryPoint(AnalyticsSurface.QUILLMAR_MAP)
    if (raidToHostMapObjectId) showTeamUpWithIntentToHostRaid(raidToHostMapObjectId)
    else showTeamUp()
  }
}
