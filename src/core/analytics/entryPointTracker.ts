import { AnalyticsSurface } from './AnalyticsSurface'
import { EntryPoint } from './EntryPoint'

let entryPoint: EntryPoint = EntryPoint.NONE
let teamUpEntryPoint: AnalyticsSurface = AnalyticsSurface.NONE

/** Remembers how the person came to where they are, until the page is loaded again. */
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
