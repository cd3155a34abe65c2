import type { Subject } from '../subject'

const DAY_MS = 86_400_000

/** What every client reads before anybody signs in. */
const createStandaloneSettings = () => ({
  /** Feature flags for those who are not signed in. */
  exposedFeatureFlags: {} as Record<string, boolean>,
  /** Older phone apps must be updated. */
  minFrontendVersion: '1.0.0',
  tosUpdateTime: new Date(Date.now() - 90 * DAY_MS).toISOString(),
  privacyPolicyUpdateTime: new Date(Date.now() - 90 * DAY_MS).toISOString(),
  tosUpdateMessageKey: 'TOS_UPDATE_MESSAGE',
  privacyPolicyUpdateMessageKey: 'PRIVACY_POLICY_UPDATE_MESSAGE',
})

/** The settings that signed-in clients load. */
const createClientSetting = () => ({
  locationPushIntervalMs: '60000',
  slowLocationPushIntervalMs: '900000',
  fastLocationPushIntervalMs: '20000',
  mapPollingIntervalMs: '60000',
  slowMapPollingIntervalMs: '120000',
  fastMapPollingIntervalMs: '15000',
  logLevel: 'error',
  featureFlagRegionalChatLumarch: true,
  channelRefresherBatchSize: 20,
  checkInBonusSettings: { amount: 50 },
  mapPageClientSettings: {
    mapMinZoomLvl: 3,
    mapMaxZoomLvl: 20,
    mapDefaultZoomLvl: 15,
    publicMapDefaultZoomLvl: 15,
    mapMinZoomLvlClusterableMapObjects: 11,
    mapMinZoomLvlNonClusterableMapObjects: 13,
    discoverMapMinZoomLvlNonClusterableMapObjectsDesktop: 12,
    discoverMapMinZoomLvlNonClusterableMapObjectsMobile: 13,
    activityCenterBoundingBoxRadiusMeters: 1500,
    beaconDurationMins: 30,
    minNearbyArDropDistanceMeters: 40,
    flareValidationRadius: 10,
  },
})

interface Settings {
  standalone: ReturnType<typeof createStandaloneSettings>
  client: ReturnType<typeof createClientSetting>
}

export const settings: Subject<Settings> = {
  createData: () => ({ standalone: createStandaloneSettings(), client: createClientSetting() }),
  fields: { Query: { clientSetting: (_source, _args, { data }) => data.settings.client } },
  routes: {
    '/config/standalone_settings.json': (_request, { settings }) => Response.json(settings.standalone),
  },
}
