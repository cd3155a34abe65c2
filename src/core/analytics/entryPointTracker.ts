import type { AnalyticsSurface } from './AnalyticsSurface'
import type { EntryPoint } from './EntryPoint'

let entryPoint: EntryPoint = 'none'
let teamUpEntryPoint: AnalyticsSurface = 'none'

/** Remembers how the person got to where they are, until the page is reloaded. */
export const entryPointTracker = {
  addEntryPoint(value: EntryPoint): void {
    entryPoint = value
  },
  getLatestEntryPoint: () => entryPoint,

  addTeamUpEntryPoint(value: AnalyticsSurface): void {
    teamUpEntryPoint = value
  },
  getLatestTeamUpEntryPoint: () => teamUpEntryPoint,
}
