import { BaseStorage } from './BaseStorage'

/** Switches that testers set by hand in the device's storage. */
export const QATestingStore = new BaseStorage('QATestingStore', {
  disableServerCoachmarks: false,
  disableTeamUpEligibilityChecks: false,
  showDebugZoomLevelOnDiscoverMap: false,
  showS2CellsOnGameMap: false,
  showMapboxMap: false,
})
