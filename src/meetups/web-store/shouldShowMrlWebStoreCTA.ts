import { FeatureFlag } from '@/core/flags/FeatureFlag'
import type { FeatureFlags } from '@/core/flags/FeatureFlagContext'
import { isIOS } from '@/core/platform/platform'
import { GameCode } from '@/core/tables/GameCode'
import { getDeviceRegion } from './getDeviceRegion'

const WEBSTORE_REGION_ALLOWLIST = ['US']

/** Whether people at a meetup of this game are told about Morletta's store on the web. */
export const shouldShowMrlWebStoreCTA = async (
  hasFeatureFlag: FeatureFlags['hasFeatureFlag'],
  game: string | null | undefined,
): Promise<boolean> =>
  isIOS &&
  game === GameCode.MRL &&
  hasFeatureFlag(FeatureFlag.MRL_MEETUP_WEBSTORE_LINK) &&
  WEBSTORE_REGION_ALLOWLIST.includes(await getDeviceRegion())
