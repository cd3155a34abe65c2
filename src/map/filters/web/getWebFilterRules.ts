import { isMegaEnhancedRaid } from '@/raids/rules/raidLevels'
import type { RulesByType } from '../createMapFilter'
import { getRaidFilterRules } from '../rules/getRaidFilterRules'
import type { WebFilterableMapObject } from './WebFilterableMapObject'

interface Options {
  /** Shortly before raids against mega-enhanced bosses begin, the map already shows the gyms for them. */
  isWithinSuperMegaPreviewWindow: boolean
  /** The filter for event raids shows these gyms at any time. */
  showsEligibleGyms: boolean
}

/** The rules that differ from those of the app. */
export const getWebFilterRules = ({
  isWithinSuperMegaPreviewWindow,
  showsEligibleGyms,
}: Options): RulesByType => ({
  FLARES: undefined,
  EVENT_RAIDS: () => ({
    mapObjectTypes: ['MRL_GYM', 'CA_EVENT'],
    isShown({ event, mrlGym }: WebFilterableMapObject) {
      if (!mrlGym) return event?.quillmarLiveEvent?.eventType === 'SUPERMEGAS'
      const isEligible =
        mrlGym.isMegaEnhancedEligible && (showsEligibleGyms || isWithinSuperMegaPreviewWindow)
      return isEligible || isMegaEnhancedRaid(mrlGym.raid?.rating)
    },
    analyticsPayload: { eventRaidsFilterSettings: {} },
  }),
  RAIDS(choices) {
    const rules = getRaidFilterRules(choices.RAIDS)
    if (!isWithinSuperMegaPreviewWindow || rules.numActiveFilters) return rules
    return {
      ...rules,
      isShown: (mapObject: WebFilterableMapObject) =>
        Boolean(mapObject.mrlGym?.isMegaEnhancedEligible) || rules.isShown!(mapObject),
    }
  },
})
